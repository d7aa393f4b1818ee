package com.kovantra.app

import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity

/** Sees to it that the script, which asks for the activity's intent when it starts, never gets an old link or message. */
abstract class AppActivity : ReactActivity() {
  /** Whoever comes back after Android has ended the app didn't follow the link that once opened it. */
  protected fun dropOldIntent(savedInstanceState: Bundle?) {
    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(Intent.ACTION_MAIN)
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  /** Android would end an activity that a link has opened, but the script lives on and hears of no further link. */
  override fun invokeDefaultOnBackPressed() {
    if (!moveTaskToBack(false)) super.invokeDefaultOnBackPressed()
  }

  /** For a larger text Android makes another activity at once, but Expo ends this one's app only after the next has begun. */
  override fun onDestroy() {
    reactDelegate?.unloadApp()
    super.onDestroy()
  }
}
