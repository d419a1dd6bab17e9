#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/Application.h"
#include "engine/Director.h"
#include "engine/Java.h"
#include "engine/Log.h"
#include "engine/TextEntry.h"
#include "host/robot/Tour.h"
#include "host/robot/pace.h"
#include "src/app/BuildSettings.h"
#include "src/launch/AppDelegate.h"

// The native functions of com.zupzup.VANTORELLE.NativeGame. They are explained there.

namespace {

struct Host {
  std::map<std::string, std::string> options;
  std::optional<Tour> tour;
};

Host& host() {
  static auto& host = *new Host;
  return host;
}

void prepare() {
  auto& options = host().options;
  if (!options["log"].empty()) logTo(options["log"]);
  buildSettings() = {.gameServer = options["gameServer"],
                     .resourceServer = options["resourceServer"],
                     .platformServer = options["platformServer"],
                     .logServer = options["logServer"],
                     .supportContact = "help@prismelle.example",
                     .communityPage = "https://cafe.prismelle.example"};
  application::setDisplay(options["display"] == "window" ? application::Display::window
                                                         : application::Display::offscreen);
  application::setWindowTitleAndIcon("Prismelle", "UI_Resources/icon.png");
  prepareGame(options["device"], options["package"]);
  if (!options["tour"].empty()) host().tour.emplace(options["tour"], options["pictures"]);
}

/// Keeps a Java object alive as long as this pointer or a copy of it exists.
std::shared_ptr<_jobject> keepAlive(JNIEnv* env, jobject object) {
  return {env->NewGlobalRef(object), [](jobject reference) { java::environment()->DeleteGlobalRef(reference); }};
}

std::function<void(const std::string&)> callbackFor(JNIEnv* env, jobject listener) {
  return
      [listener = keepAlive(env, listener)](const std::string& text) { java::call(listener.get(), "typed", text); };
}

}  // namespace

extern "C" {

JNIEXPORT void JNICALL Java_com_zupzup_VANTORELLE_NativeGame_configure(JNIEnv* env, jclass, jstring name,
                                                                       jstring value) {
  host().options[java::toText(env, name)] = java::toText(env, value);
}

JNIEXPORT void JNICALL Java_com_zupzup_VANTORELLE_NativeGame_prepare(JNIEnv*, jclass) { prepare(); }

JNIEXPORT void JNICALL Java_com_zupzup_VANTORELLE_NativeGame_surfaceCreated(JNIEnv*, jclass, jint width,
                                                                            jint height) {
  application::onSurfaceCreated(width, height);
}

JNIEXPORT void JNICALL Java_com_zupzup_VANTORELLE_NativeGame_openTextEntry(JNIEnv* env, jclass, jstring title,
                                                                           jstring text, jint maxCharacters,
                                                                           jboolean staysOpenOnTouch,
                                                                           jobject answer) {
  textEntry::open(callbackFor(env, answer), {.title = java::toText(env, title),
                                             .answerText = java::toText(env, text),
                                             .staysOpenOnTouch = staysOpenOnTouch == JNI_TRUE,
                                             .maxCharacters = static_cast<size_t>(maxCharacters)});
}

JNIEXPORT void JNICALL Java_com_zupzup_VANTORELLE_NativeGame_openChoice(JNIEnv* env, jclass, jstring title,
                                                                        jstring preselected, jobjectArray choices,
                                                                        jobject answer) {
  std::vector<std::string> buttons;
  for (jsize i = 0; i < env->GetArrayLength(choices); ++i)
    buttons.push_back(java::toText(env, static_cast<jstring>(env->GetObjectArrayElement(choices, i))));
  textEntry::open(callbackFor(env, answer), {.title = java::toText(env, title),
                                             .answerText = java::toText(env, preselected),
                                             .staysOpenOnTouch = true,
                                             .choices = std::move(buttons)});
}

JNIEXPORT jstring JNICALL Java_com_zupzup_VANTORELLE_NativeGame_typedText(JNIEnv* env, jclass) {
  return java::toJavaString(env, textEntry::currentQuestion().answerText);
}

JNIEXPORT void JNICALL Java_com_zupzup_VANTORELLE_NativeGame_closeTextEntry(JNIEnv*, jclass) { textEntry::close(); }

JNIEXPORT jboolean JNICALL Java_com_zupzup_VANTORELLE_NativeGame_frame(JNIEnv*, jclass) {
  if (host().tour && host().tour->advance() != Tour::State::playing) director::end();
  pace::beginFrame();
  return application::runFrame();
}

JNIEXPORT jint JNICALL Java_com_zupzup_VANTORELLE_NativeGame_finish(JNIEnv*, jclass) {
  const bool isTourOver = !host().tour || host().tour->gameEnded() == Tour::State::finished;
  const bool hasPlayed = director::runningScene();
  application::shutDown();
  return hasPlayed && isTourOver ? 0 : 1;
}
}
