#include "engine/Java.h"

/// Java calls this as it loads the library.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* vm, void*) {
  java::setVm(vm);
  return JNI_VERSION_1_4;
}
