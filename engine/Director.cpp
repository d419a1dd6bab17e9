#include "engine/Director.h"

#include "engine/Actions.h"
#include "engine/Entrance.h"
#include "engine/Scene.h"
#include "engine/Screen.h"
#include "engine/Timers.h"

namespace {

struct State {
  Ptr<Scene> running;
  Ptr<Scene> next;
  Ptr<Node> overlay;
  bool paused = false;
  bool ended = false;
  double frameInterval = 1 / 60.;
};

State& state() {
  static auto& state = *new State;
  return state;
}

void switchScene(Ptr<Scene> scene) {
  // The old scene leaves first, so that its nodes can still get it from runningScene().
  if (state().running) state().running->leaveStage();
  state().running = scene;
  if (scene) scene->enterStage();
}

void drawStage() {
  if (state().running) state().running->visit(screen::canvas(), {});
  if (state().overlay) state().overlay->visit(screen::canvas(), {});
}

}  // namespace

void director::run(Scene* scene) { switchScene(scene); }

void director::replace(Scene* scene) { state().next = scene; }

Scene* director::runningScene() { return state().running; }

void director::pause() { state().paused = true; }

void director::resume() { state().paused = false; }

void director::setOverlay(Node* overlay) { state().overlay = overlay; }

Node* director::overlay() { return state().overlay; }

bool director::isPaused() { return state().paused; }

void director::end() { state().ended = true; }

bool director::hasEnded() { return state().ended; }

void director::setFrameInterval(double seconds) { state().frameInterval = seconds; }

double director::frameInterval() { return state().frameInterval; }

Size director::windowSize() { return {480, 320}; }

Size director::windowSizeInPixels() { return windowSize() * pixelsPerPoint; }

float director::screenScaleY() { return 1; }

void director::advance(float seconds) {
  entrance::advance(seconds);
  if (!state().paused) {
    actions::advance(seconds);
    timers::advance(seconds);
  }
  if (state().next) switchScene(std::exchange(state().next, nullptr));
  Ref::endFrame();
}

void director::draw() {
  screen::canvas().clear();
  drawStage();
  screen::present();
}

Pixels director::renderPicture() {
  screen::canvas().beginPicture(windowSize(), Canvas::Background::black);
  drawStage();
  return screen::canvas().endPicture();
}

void director::clearStage() {
  state().next = nullptr;
  state().overlay = nullptr;
  switchScene(nullptr);
  Ref::endFrame();
}
