package com.kovantra.app

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
import okhttp3.ConnectionPool
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** The script's mark on a POST that must not be repeated. The service never gets it. */
private const val MARK = "X-Send-Once"

/** By itself the network client repeats a request whose connection broke: one press would place two orders. */
object SendOnce : OkHttpClientFactory {
  /** Call it before React Native loads, which makes its clients then. */
  fun install() = OkHttpClientProvider.setOkHttpClientFactory(this)

  override fun createNewNetworkModuleClient(): OkHttpClient {
    val connections = ConnectionPool()
    return OkHttpClientProvider.createClientBuilder()
      // Without a limit, a host's next address is never tried.
      .connectTimeout(10, TimeUnit.SECONDS)
      .connectionPool(connections)
      .addInterceptor { chain -> send(chain, connections) }
      .build()
  }

  private fun send(chain: Interceptor.Chain, connections: ConnectionPool): Response {
    val request = chain.request()
    val unmarked = request.newBuilder().removeHeader(MARK)
    val body = request.body
    if (body != null && (request.method != "POST" || request.header(MARK) != null)) {
      // The service may have closed an idle connection: on that, the only attempt would fail.
      connections.evictAll()
      unmarked.method(request.method, OneShot(body))
    }
    return chain.proceed(unmarked.build())
  }
}

private class OneShot(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}
