#include "host/robot/Tour.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <memory>
#include <optional>
#include <sstream>
#include <tuple>

#include "engine/Director.h"
#include "engine/Log.h"
#include "engine/Scene.h"
#include "engine/TextEntry.h"
#include "engine/Touches.h"
#include "host/robot/AutoPlayer.h"
#include "host/robot/finger.h"
#include "host/robot/pace.h"
#include "src/data/PlayState.h"
#include "src/net/Session.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"
#include "src/ui/cUIButton.h"
#include "src/world/map/CIsometricMap.h"

namespace {

using Progress = Tour::Progress;
using Step = Tour::Step;

Progress doneOrFailed(bool isDone) { return isDone ? Progress::done : Progress::failed; }

Step wait(double seconds) {
  return [watch = Stopwatch(), seconds]() mutable {
    return watch.secondsPassed() >= seconds ? Progress::done : Progress::going;
  };
}

Step waitFor(std::function<bool()> condition, double maxSeconds) {
  return [=, watch = Stopwatch()]() mutable {
    if (condition()) return Progress::done;
    return watch.secondsPassed() > maxSeconds ? Progress::failed : Progress::going;
  };
}

Step waitForTag(int tag, double maxSeconds) {
  return waitFor([tag] { return director::runningScene() && director::runningScene()->childByTag(tag); }, maxSeconds);
}

Step waitForState(int state, double maxSeconds) {
  return waitFor([state] { return ZupUtility::getGamePopupState() == state; }, maxSeconds);
}

/// Whether the game is waiting for a server or loading something. The tour then waits, too.
bool isGameWaiting() {
  const PlayState& now = PlayState::current();
  return now.isPlaySceneRunning &&
         (now.isRequestPending || now.areTouchesLocked || finger::isShopLoading() || finger::isLoadingSymbolShown());
}

/// Returns the button that leads back to the shop, or null. For the daily bonus, it is the button that accepts it.
/// After a new level, it is on the screen of the shop classes.
const cUIButton* buttonToTheShop() {
  const PlayStage* play = PlayStage::current();
  if (const finger::Buttons message = finger::buttonsOfFrontMessage(); !message.empty())
    return play->childByTag(inFront::dailyBonus) ? message.front() : message.back();
  const Node* screen = play ? play->childByTag(inFront::shopClasses) : nullptr;
  const finger::Buttons buttons = screen ? finger::buttonsOf(*screen) : finger::Buttons{};
  return buttons.empty() ? nullptr : buttons.front();
}

/// Whether the game may soon ask something, by itself or because of a server's reply.
bool mightAskSoon() {
  const GameScene* play = ZupUtility::getGameScene();
  return play && (play->prompts()->isPromptComing() || Session::current().pendingRequestCount > 0);
}

/// Closes messages until none has appeared for `seconds`. If `waitsForQuestions` is true, also waits for questions
/// that the game only asks while the player does nothing.
Step closeMessages(double seconds, bool waitsForQuestions) {
  return [=, total = Stopwatch(), quiet = Stopwatch(), sinceTap = Stopwatch()]() mutable {
    const double maxTotalSeconds = waitsForQuestions ? 300 : 60;
    if (total.secondsPassed() > maxTotalSeconds) return Progress::failed;
    if (isGameWaiting() || (waitsForQuestions && mightAskSoon())) quiet = {};  // the reply may bring a message
    if (PlayState::current().isAnyShopInFront())
      return quiet.secondsPassed() < seconds ? Progress::going : Progress::done;
    quiet = {};
    const cUIButton* button = buttonToTheShop();
    if (!button || sinceTap.secondsPassed() < 0.5) return Progress::going;
    sinceTap = {};
    finger::press(*button);
    return Progress::going;
  };
}

/// Answers everything that a new player is asked, and keeps the first clothes. Does nothing if there is a player
/// already.
Step createCharacter(const std::string& name) {
  return [=, total = Stopwatch(), sinceTap = Stopwatch()]() mutable {
    constexpr double maxTotalSeconds = 60;
    const PlayState& now = PlayState::current();
    const PlayStage* play = PlayStage::current();
    if (total.secondsPassed() > maxTotalSeconds || !play) return Progress::failed;
    if (now.gameState == PlayState::playing) return Progress::done;
    if (sinceTap.secondsPassed() < 1) return Progress::going;
    sinceTap = {};
    if (textEntry::answer(name)) return Progress::going;
    const finger::Buttons message = finger::buttonsOfFrontMessage();
    const Node* screen = play->childByTag(now.screenInFront);
    if (!message.empty()) finger::press(*message.front());
    else if (now.screenInFront == inFront::newCharacter && screen) finger::press(*finger::buttonsOf(*screen).front());
    else if (now.screenInFront == inFront::clerkDress && screen) finger::press(*finger::buttonsOf(*screen).back());
    return Progress::going;
  };
}

/// Begins the step when the game no longer waits for anything, or after a minute at the latest.
Step whenTouchable(Step step) {
  constexpr double maxWaitSeconds = 60;
  return [=, watch = Stopwatch(), isReady = false]() mutable {
    isReady = isReady || !isGameWaiting() || watch.secondsPassed() > maxWaitSeconds;
    return isReady ? step() : Progress::going;
  };
}

Step tapUntilTag(float x, float y, int tag, double maxSeconds) {
  return [=, arrival = waitForTag(tag, maxSeconds), sinceTap = Stopwatch()]() mutable {
    const Progress progress = arrival();
    if (progress != Progress::going || sinceTap.secondsPassed() < 0.4) return progress;
    sinceTap = {};
    finger::tap(Point{x, y});
    return Progress::going;
  };
}

Step drag(Point from, Point to, double seconds) {
  return whenTouchable([=, watch = Stopwatch(), landed = false]() mutable {
    const double passed = watch.secondsPassed();
    if (!landed) {
      touches::began({{0, from}});
      landed = true;
      return Progress::going;
    }
    if (passed < seconds) {
      touches::moved({{0, from + (to - from) * static_cast<float>(passed / seconds)}});
      return Progress::going;
    }
    if (from != to) touches::moved({{0, to}});
    touches::ended({{0, to}});
    return Progress::done;
  });
}

constexpr double maxScreenSeconds = 10;  // the longest time for a screen to appear, in seconds

/// Waits for a label with this text, taps it, and waits for the result.
Step press(const std::string& text) {
  constexpr double secondsBeforeTap = 0.4, secondsAfterTap = 0.6;
  constexpr float maxMovement = 5;
  return whenTouchable([=, watch = Stopwatch(), sinceChange = Stopwatch(), lastPosition = Point(),
                        isPressed = false]() mutable {
    if (isPressed)
      return sinceChange.secondsPassed() < (isGameWaiting() ? maxScreenSeconds : secondsAfterTap) ? Progress::going
                                                                                                  : Progress::done;
    if (watch.secondsPassed() > maxScreenSeconds) return Progress::failed;
    const Node* scene = director::runningScene();
    const finger::Nodes found = scene ? finger::labelsWithText(*scene, text) : finger::Nodes();
    if (found.empty()) return Progress::going;
    const Point position = found.back()->middleInWindow();
    const bool isMoving = std::hypot(position.x - lastPosition.x, position.y - lastPosition.y) > maxMovement;
    if (isMoving) {
      lastPosition = position;
      sinceChange = {};
    }
    // The game ignores taps on something that has only just appeared.
    if (sinceChange.secondsPassed() < secondsBeforeTap) return Progress::going;
    finger::tap(position);
    isPressed = true;
    sinceChange = {};
    return Progress::going;
  });
}

/// Waits until the game has ended by itself. Tour::gameEnded() then finishes the tour.
Step waitForEnd(double maxSeconds) {
  return waitFor([] { return false; }, maxSeconds);
}

Step turnWheel(Point point, float steps) {
  return [=] {
    touches::wheelTurned(point, steps);
    return Progress::done;
  };
}

Step answerTextEntry(const std::string& text) {
  return waitFor([=] { return textEntry::answer(text); }, maxScreenSeconds);
}

Step visitShop(int64_t member) {
  return [=] {
    GameScene* play = ZupUtility::getGameScene();
    if (play) play->visitShopOf(member);
    return doneOrFailed(play);
  };
}

Step showTile(IntPoint tile, float scale) {
  return [=] {
    CIsometricMap::sharedMap()->lookAt(tile, scale);
    return Progress::done;
  };
}

Step tapTarget(const std::string& what, float scale, double maxSeconds) {
  const finger::TargetFinder find = finger::finderOf(what);
  if (!find) return nullptr;
  return whenTouchable(waitFor(
      [=, isShown = false]() mutable {
        const std::optional<finger::Target> target = find();
        if (!target) return false;
        CIsometricMap::sharedMap()->lookAt(target->tile, scale);
        // The target has to be drawn at its new place before it can be tapped. If somebody stands in front of it,
        // waits until that person has moved on.
        if (!std::exchange(isShown, true)) return false;
        if (target->canBeTapped || finger::isBehindEarnings(*target)) finger::tap(*target);
        return target->canBeTapped;
      },
      maxSeconds));
}

Step openScreen(int state) {
  return [state] {
    Screen::open(state);
    return Progress::done;
  };
}

Step takePicture(const std::string& folder, const std::string& name) {
  return [=] {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    return doneOrFailed(director::renderPicture().savePng(folder + "/" + name + ".png"));
  };
}

Step changeSpeed(double factor) {
  if (factor <= 0) return nullptr;  // otherwise the tour would never end
  return [factor] {
    pace::setSpeed(factor);
    return Progress::done;
  };
}

/// Plays another tour, whose file is only read when this step begins. Otherwise a tour that plays itself would be
/// read again and again without end.
Step playOtherTour(const std::string& path, const std::string& pictureFolder) {
  return [=, tour = std::shared_ptr<Tour>()]() mutable {
    if (!tour) {
      tour = std::make_shared<Tour>(path, pictureFolder);
      return Progress::going;
    }
    const Tour::State state = tour->advance();
    return state == Tour::State::playing ? Progress::going : doneOrFailed(state == Tour::State::finished);
  };
}

/// Reads the values for a step from its line. Returns null if a value is missing or if there is more text.
template <class... Values, class Make>
Step readValues(std::istream& line, Make make) {
  std::tuple<Values...> values;
  const bool isComplete =
      std::apply([&](auto&... value) { return static_cast<bool>((line >> ... >> value)); }, values);
  return isComplete && (line >> std::ws).eof() ? std::apply(make, values) : nullptr;
}

}  // namespace

Tour::Tour(const std::string& diskPath, std::string pictureFolder)
    : file_(diskPath), pictureFolder_(std::move(pictureFolder)) {
  std::ifstream file(diskPath);
  if (!file) {
    logLine("the tour %s can't be read", diskPath.c_str());
    state_ = State::failed;
  }
  std::string text;
  for (int number = 1; std::getline(file, text); ++number) {
    text.erase(text.find_last_not_of(" \t\r") + 1);
    text.erase(0, text.find_first_not_of(" \t"));
    if (text.empty() || text.front() == '#') continue;
    lines_.push_back({number, text, parse(text)});
    if (lines_.back().step) continue;
    fail(lines_.back(), "this is not a step");
    break;
  }
}

Step Tour::parse(const std::string& text) const {
  std::istringstream line(text);
  std::string stepName;
  line >> stepName;
  if (stepName == "wait") return readValues<double>(line, wait);
  if (stepName == "until") return readValues<int, double>(line, waitForTag);
  if (stepName == "state") return readValues<int, double>(line, waitForState);
  if (stepName == "clear" || stepName == "rest")
    return readValues<double>(line, [&](double seconds) { return closeMessages(seconds, stepName == "rest"); });
  if (stepName == "character") return readValues<std::string>(line, createCharacter);
  if (stepName == "tap")
    return readValues<float, float>(line, [](float x, float y) { return drag({x, y}, {x, y}, 0); });
  if (stepName == "knock") return readValues<float, float, int, double>(line, tapUntilTag);
  if (stepName == "drag")
    return readValues<float, float, float, float, double>(line,
                                                          [](float x, float y, float toX, float toY, double seconds) {
                                                            return drag({x, y}, {toX, toY}, seconds);
                                                          });
  if (stepName == "wheel")
    return readValues<float, float, float>(line, [](float x, float y, float steps) {
      return turnWheel({x, y}, steps);
    });
  const std::string remainingText = text.substr(std::min(text.size(), stepName.size() + 1));
  if (stepName == "type") return answerTextEntry(remainingText);
  if (stepName == "press") return remainingText.empty() ? nullptr : press(remainingText);
  if (stepName == "play")
    return remainingText.empty()
               ? nullptr
               : playOtherTour(std::filesystem::path(file_).replace_filename(remainingText), pictureFolder_);
  if (stepName == "open") return readValues<int>(line, openScreen);
  if (stepName == "visit") return readValues<int64_t>(line, visitShop);
  if (stepName == "look")
    return readValues<int, int, float>(line, [](int x, int y, float scale) { return showTile({x, y}, scale); });
  if (stepName == "touch") return readValues<std::string, float, double>(line, tapTarget);
  if (stepName == "picture")
    return readValues<std::string>(line,
                                   [this](const std::string& name) { return takePicture(pictureFolder_, name); });
  if (stepName == "follow")
    return readValues<int, double>(line, [](int level, double maxSeconds) -> Step {
      return [player = AutoPlayer(level, maxSeconds)]() mutable { return player.play(); };
    });
  if (stepName == "end") return readValues<double>(line, waitForEnd);
  if (stepName == "speed") return readValues<double>(line, changeSpeed);
  return nullptr;
}

void Tour::fail(const Line& line, const char* why) {
  logLine("%s:%d: %s: \"%s\"", file_.c_str(), line.number, why, line.text.c_str());
  state_ = State::failed;
}

Tour::State Tour::advance() {
  while (state_ == State::playing) {
    if (currentLine_ == lines_.size()) {
      state_ = State::finished;
      break;
    }
    Line& line = lines_[currentLine_];
    const Progress progress = line.step();
    if (progress == Progress::going) break;
    if (progress == Progress::failed) {
      fail(line, "this step has failed");
      takePicture(pictureFolder_, "not-reached")();
    }
    ++currentLine_;
  }
  return state_;
}

Tour::State Tour::gameEnded() {
  if (state_ != State::playing || lines_.empty()) return state_;
  if (currentLine_ + 1 == lines_.size() && lines_[currentLine_].text.starts_with("end "))
    return state_ = State::finished;
  fail(lines_[currentLine_], "the game ended before this step was done");
  return state_;
}
