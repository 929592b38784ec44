package com.talvimo.sharedpreferences

import android.content.Context
import android.content.SharedPreferences
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Texts that the two apps leave for each other. Each app has a store, named like its package. */
class SharedPreferencesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SharedPreferences")

    AsyncFunction("get") { store: String, key: String ->
      preferences(store).getString(key, null)
    }

    AsyncFunction("set") { store: String, key: String, value: String ->
      if (!preferences(store).edit().putString(key, value).commit()) {
        throw CodedException("ERR_NOT_WRITTEN", "The system did not let $store be written.", null)
      }
    }
  }

  /** The other app's store lies in its own folder: the system opens it to apps that share a user id. */
  private fun preferences(store: String): SharedPreferences {
    val own = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    val context = if (store == own.packageName) own else own.createPackageContext(store, 0)
    // The other app may have written since this one last read.
    @Suppress("DEPRECATION")
    return context.getSharedPreferences(store, Context.MODE_MULTI_PROCESS)
  }
}
