package com.kovantra.app

import android.app.Activity
import android.content.Intent
import android.os.Bundle

/**
 * The app's icon. It would close what lies above the main activity, such as the checkout, if it opened that itself: while the app
 * is open, it only brings it to the front. A tapped message goes on to the main activity, which reads it.
 */
class LauncherActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    if (isTaskRoot || intent.hasExtra("google.message_id"))
      startActivity(Intent(intent).setClass(this, MainActivity::class.java))
    finish()
  }
}
