#pragma once

#include <jni.h>

#include <cstdint>
#include <string>
#include <type_traits>

/// Calls into the Java side of the application, from any thread:
///
///   java::callStatic<std::string>("com/zupzup/VANTORELLE/JNIDrxMgr", "getModel")
///   java::call<bool>(bridge, "openEventUrl", url, true)
///
/// Arguments and results can be texts, bools, ints and 64-bit numbers. Their types determine the method's signature.
/// If there is no VM, class or method, a call does nothing and returns false, 0 or an empty text. Java exceptions are
/// logged and cleared.
namespace java {

/// Has to be called before the first call to Java. `vm` is the virtual machine that runs the Java side.
void setVm(JavaVM* vm);
/// The JNI environment of the calling thread, or null if there is no VM. A thread that Java didn't create is attached
/// to the VM until the thread ends.
JNIEnv* environment();

/// Converts a Java text; null becomes an empty text. Texts are passed as UTF-16, because JNI's variant of UTF-8
/// encodes emojis differently.
std::string toText(JNIEnv* env, jstring text);
/// Returns a JNI local reference.
jstring toJavaString(JNIEnv* env, const std::string& text);

namespace detail {

/// How JNI writes a type in the signature of a method.
template <class T>
constexpr const char* signatureOfType() {
  if constexpr (std::is_void_v<T>) return "V";
  else if constexpr (std::is_same_v<T, bool>) return "Z";
  else if constexpr (std::is_same_v<T, int>) return "I";
  else if constexpr (std::is_same_v<T, int64_t>) return "J";
  else return "Ljava/lang/String;";
}

inline jvalue toValue(JNIEnv*, bool value) { return {.z = value}; }
inline jvalue toValue(JNIEnv*, int value) { return {.i = value}; }
inline jvalue toValue(JNIEnv*, int64_t value) { return {.j = value}; }
inline jvalue toValue(JNIEnv* env, const std::string& text) { return {.l = toJavaString(env, text)}; }
inline jvalue toValue(JNIEnv* env, const char* text) { return toValue(env, std::string(text)); }

/// A single call. Finds the method, and frees the call's local references at the end.
class Call {
 public:
  Call(const char* className, const char* method, const std::string& signature);
  Call(jobject object, const char* method, const std::string& signature);
  ~Call();

  template <class Result, class... Arguments>
  Result invoke(const Arguments&... arguments) {
    if (!method_) return Result();
    // The empty value at the end is never read. Without it, a call without arguments would need an array of length 0.
    const jvalue values[] = {toValue(env_, arguments)..., jvalue{}};
    if constexpr (std::is_void_v<Result>) invokeVoid(values);
    else if constexpr (std::is_same_v<Result, bool>) return invokeBool(values);
    else if constexpr (std::is_same_v<Result, int>) return invokeInt(values);
    else if constexpr (std::is_same_v<Result, int64_t>) return invokeLong(values);
    else return invokeText(values);
  }

 private:
  void findMethod(const char* method, const std::string& signature);
  /// If Java has thrown an exception, logs and clears it and returns true.
  bool clearException();

  void invokeVoid(const jvalue* values);
  bool invokeBool(const jvalue* values);
  int invokeInt(const jvalue* values);
  int64_t invokeLong(const jvalue* values);
  std::string invokeText(const jvalue* values);

  JNIEnv* env_;
  jobject object_ = nullptr;  // null for a static method
  jclass class_ = nullptr;
  jmethodID method_ = nullptr;
};

/// Describes a method's parameters and result for JNI, such as "(IZ)V" for an int, a bool and no result.
template <class Result, class... Arguments>
std::string signature() {
  std::string text = "(";
  ((text += signatureOfType<Arguments>()), ...);
  text += ")";
  return text += signatureOfType<Result>();
}

}  // namespace detail

template <class Result = void, class... Arguments>
Result callStatic(const char* className, const char* method, const Arguments&... arguments) {
  return detail::Call(className, method, detail::signature<Result, Arguments...>())
      .template invoke<Result>(arguments...);
}

template <class Result = void, class... Arguments>
Result call(jobject object, const char* method, const Arguments&... arguments) {
  return detail::Call(object, method, detail::signature<Result, Arguments...>())
      .template invoke<Result>(arguments...);
}

}  // namespace java
