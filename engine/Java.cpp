#include "engine/Java.h"

#include <atomic>

#include "engine/Log.h"
#include "engine/Utf8.h"

namespace {

std::atomic<JavaVM*> theVm = nullptr;

/// Detaches a thread from the VM when the thread ends. Only used for threads that Java didn't create.
struct Attachment {
  ~Attachment() {
    if (env) theVm.load()->DetachCurrentThread();
  }
  JNIEnv* env = nullptr;
};

/// Returns the thread's environment after opening a frame for a call's local references. They are freed when the
/// frame is closed.
JNIEnv* environmentWithFrame() {
  constexpr int maxLocalReferences = 16;
  JNIEnv* env = java::environment();
  if (!env || env->PushLocalFrame(maxLocalReferences) == JNI_OK) return env;
  env->ExceptionClear();
  return nullptr;
}

}  // namespace

void java::setVm(JavaVM* vm) { theVm = vm; }

JNIEnv* java::environment() {
  JavaVM* vm = theVm;
  if (!vm) return nullptr;
  void* env = nullptr;
  if (vm->GetEnv(&env, JNI_VERSION_1_4) == JNI_OK) return static_cast<JNIEnv*>(env);
  thread_local Attachment attachment;
  if (vm->AttachCurrentThread(&env, nullptr) != JNI_OK) return nullptr;
  return attachment.env = static_cast<JNIEnv*>(env);
}

std::string java::toText(JNIEnv* env, jstring text) {
  if (!text) return "";
  std::u16string utf16(env->GetStringLength(text), u'\0');
  env->GetStringRegion(text, 0, static_cast<jsize>(utf16.size()), reinterpret_cast<jchar*>(utf16.data()));
  return utf8::fromUtf16(utf16);
}

jstring java::toJavaString(JNIEnv* env, const std::string& text) {
  const std::u16string utf16 = utf8::toUtf16(text);
  return env->NewString(reinterpret_cast<const jchar*>(utf16.data()), static_cast<jsize>(utf16.size()));
}

namespace java::detail {

Call::Call(const char* className, const char* method, const std::string& signature) : env_(environmentWithFrame()) {
  if (!env_) return;
  class_ = env_->FindClass(className);
  findMethod(method, signature);
}

Call::Call(jobject object, const char* method, const std::string& signature)
    : env_(object ? environmentWithFrame() : nullptr), object_(object) {
  if (!env_) return;
  class_ = env_->GetObjectClass(object);
  findMethod(method, signature);
}

Call::~Call() {
  if (!env_) return;
  clearException();
  env_->PopLocalFrame(nullptr);
}

void Call::findMethod(const char* method, const std::string& signature) {
  if (clearException() || !class_) return;
  method_ = object_ ? env_->GetMethodID(class_, method, signature.c_str())
                    : env_->GetStaticMethodID(class_, method, signature.c_str());
  if (clearException()) logLine("Java has no %s%s", method, signature.c_str());
}

bool Call::clearException() {
  if (!env_->ExceptionCheck()) return false;
  env_->ExceptionDescribe();
  env_->ExceptionClear();
  return true;
}

// If Java has thrown an exception, the VM's result is undefined and must not be used.

void Call::invokeVoid(const jvalue* values) {
  object_ ? env_->CallVoidMethodA(object_, method_, values) : env_->CallStaticVoidMethodA(class_, method_, values);
}

bool Call::invokeBool(const jvalue* values) {
  const jboolean result = object_ ? env_->CallBooleanMethodA(object_, method_, values)
                                  : env_->CallStaticBooleanMethodA(class_, method_, values);
  return !clearException() && result;
}

int Call::invokeInt(const jvalue* values) {
  const jint result =
      object_ ? env_->CallIntMethodA(object_, method_, values) : env_->CallStaticIntMethodA(class_, method_, values);
  return clearException() ? 0 : result;
}

int64_t Call::invokeLong(const jvalue* values) {
  const jlong result = object_ ? env_->CallLongMethodA(object_, method_, values)
                               : env_->CallStaticLongMethodA(class_, method_, values);
  return clearException() ? 0 : result;
}

std::string Call::invokeText(const jvalue* values) {
  const jobject result = object_ ? env_->CallObjectMethodA(object_, method_, values)
                                 : env_->CallStaticObjectMethodA(class_, method_, values);
  return clearException() ? "" : toText(env_, static_cast<jstring>(result));
}

}  // namespace java::detail
