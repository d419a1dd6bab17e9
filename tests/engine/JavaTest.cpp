#include "engine/Java.h"

#include <gtest/gtest.h>

#include <thread>

namespace {

/// Starts a Java virtual machine. A process can only have one, and it runs until the process ends.
void startJava() {
  JavaVMOption options[] = {{const_cast<char*>("-Xcheck:jni"), nullptr}, {const_cast<char*>("-Xmx64m"), nullptr}};
  JavaVMInitArgs arguments{JNI_VERSION_1_8, std::size(options), options, JNI_FALSE};
  JavaVM* vm = nullptr;
  void* env = nullptr;
  ASSERT_EQ(JNI_CreateJavaVM(&vm, &env, &arguments), JNI_OK);
  java::setVm(vm);
}

TEST(Java, CallsDoNothingWithoutAVirtualMachine) {
  EXPECT_EQ(java::callStatic<int>("java/lang/Integer", "parseInt", "12"), 0);
  EXPECT_EQ(java::callStatic<std::string>("java/lang/System", "lineSeparator"), "");
}

TEST(Java, CallsPassAndReturnTextsAndNumbers) {
  startJava();
  EXPECT_EQ(java::callStatic<int>("java/lang/Integer", "parseInt", "12"), 12);
  EXPECT_EQ(java::callStatic<int64_t>("java/lang/Math", "addExact", int64_t{1} << 40, int64_t{2}),
            (int64_t{1} << 40) + 2);
  EXPECT_EQ(java::callStatic<std::string>("java/lang/String", "valueOf", true), "true");
  EXPECT_TRUE(java::callStatic<bool>("java/lang/Boolean", "parseBoolean", "true"));

  const std::string nickname = "미용실 😀";
  EXPECT_EQ(java::callStatic<std::string>("java/lang/System", "setProperty", "nickname", nickname), "");
  EXPECT_EQ(java::callStatic<std::string>("java/lang/System", "getProperty", "nickname"), nickname);

  JNIEnv* env = java::environment();
  const jstring text = java::toJavaString(env, nickname);
  EXPECT_EQ(java::call<int>(text, "length"), 6);
}

TEST(Java, FailedCallReturnsZeroAndLeavesNoException) {
  startJava();
  EXPECT_EQ(java::callStatic<int>("com/example/Missing", "get"), 0);
  EXPECT_EQ(java::callStatic<int>("java/lang/Integer", "missing"), 0);
  EXPECT_EQ(java::callStatic<int>("java/lang/Integer", "parseInt", "twelve"), 0);
  EXPECT_EQ(java::call<int>(nullptr, "length"), 0);
  EXPECT_FALSE(java::environment()->ExceptionCheck());
  EXPECT_EQ(java::callStatic<int>("java/lang/Integer", "parseInt", "12"), 12);
}

TEST(Java, NativeThreadIsDetachedWhenItEnds) {
  startJava();
  const auto countThreads = [] { return java::callStatic<int>("java/lang/Thread", "activeCount"); };
  const int before = countThreads();
  int during = 0;
  std::thread([&] { during = countThreads(); }).join();
  EXPECT_EQ(during, before + 1);
  EXPECT_EQ(countThreads(), before);
}

}  // namespace
