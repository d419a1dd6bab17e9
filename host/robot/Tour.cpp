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

Progress doneIf(bool worked) { return worked ? Progress::done : Progress::failed; }

Step wait(double seconds) {
  return [watch = Stopwatch(), seconds]() mutable {
    return watch.passed() >= seconds ? Progress::done : Progress::going;
  };
}

Step waitFor(std::function<bool()> condition, double atMost) {
  return [=, watch = Stopwatch()]() mutable {
    if (condition()) return Progress::done;
    return watch.passed() > atMost ? Progress::failed : Progress::going;
  };
}

Step waitForTag(int tag, double atMost) {
  return waitFor([tag] { return director::runningScene() && director::runningScene()->childByTag(tag); }, atMost);
}

Step waitForState(int state, double atMost) {
  return waitFor([state] { return ZupUtility::getGamePopupState() == state; }, atMost);
}

/// Whether the game is waiting for a server or loading something. The tour then waits, too.
bool isGameWaiting() {
  const PlayState& now = PlayState::current();
  return now.isPlaying &&
         (now.isRequestPending || now.isNetworkLocked || finger::isShopLoading() || finger::isLoadingSymbolShown());
}

/// Returns the button that leads back to the shop, or null. For the daily bonus, it is the button that accepts it.
/// After a new level, it is on the screen of the shop classes.
const cUIButton* wayToTheShop() {
  const PlayStage* play = PlayStage::current();
  if (const finger::Buttons message = finger::buttonsOfMessage(); !message.empty())
    return play->childByTag(inFront::dailyBonus) ? message.front() : message.back();
  const Node* screen = play ? play->childByTag(inFront::shopClasses) : nullptr;
  const finger::Buttons buttons = screen ? finger::buttonsOf(*screen) : finger::Buttons{};
  return buttons.empty() ? nullptr : buttons.front();
}

/// Whether the game may soon ask something, by itself or because of a server's reply.
bool isAboutToAsk() {
  const GameScene* play = ZupUtility::getGameScene();
  return play && (play->prompts()->isPromptDue() || Session::current().pendingRequests > 0);
}

/// Closes messages until none has appeared for `seconds`. If `hearsAll` is true, also waits for questions that the
/// game only asks while the player does nothing.
Step clear(double seconds, bool hearsAll) {
  return [=, all = Stopwatch(), quiet = Stopwatch(), sinceTap = Stopwatch()]() mutable {
    const double patience = hearsAll ? 300 : 60;
    if (all.passed() > patience) return Progress::failed;
    if (isGameWaiting() || (hearsAll && isAboutToAsk())) quiet = {};  // the reply may bring a message
    if (PlayState::current().isAnyShopInFront()) return quiet.passed() < seconds ? Progress::going : Progress::done;
    quiet = {};
    const cUIButton* button = wayToTheShop();
    if (!button || sinceTap.passed() < 0.5) return Progress::going;
    sinceTap = {};
    finger::press(*button);
    return Progress::going;
  };
}

/// Answers everything that a new player is asked, and keeps the first clothes. Does nothing if there is a player
/// already.
Step makeCharacter(const std::string& name) {
  return [=, all = Stopwatch(), sinceTap = Stopwatch()]() mutable {
    constexpr double patience = 60;
    const PlayState& now = PlayState::current();
    const PlayStage* play = PlayStage::current();
    if (all.passed() > patience || !play) return Progress::failed;
    if (now.gameState == PlayState::playing) return Progress::done;
    if (sinceTap.passed() < 1) return Progress::going;
    sinceTap = {};
    if (textEntry::answer(name)) return Progress::going;
    const finger::Buttons message = finger::buttonsOfMessage();
    const Node* screen = play->childByTag(now.popupState);
    if (!message.empty()) finger::press(*message.front());
    else if (now.popupState == inFront::newCharacter && screen) finger::press(*finger::buttonsOf(*screen).front());
    else if (now.popupState == inFront::clerkDress && screen) finger::press(*finger::buttonsOf(*screen).back());
    return Progress::going;
  };
}

Step onceTouchable(Step step) {
  constexpr double longestAnswer = 60;
  return [=, watch = Stopwatch(), isReady = false]() mutable {
    isReady = isReady || !isGameWaiting() || watch.passed() > longestAnswer;
    return isReady ? step() : Progress::going;
  };
}

Step knock(float x, float y, int tag, double atMost) {
  return [=, arrival = waitForTag(tag, atMost), sinceTap = Stopwatch()]() mutable {
    const Progress progress = arrival();
    if (progress != Progress::going || sinceTap.passed() < 0.4) return progress;
    sinceTap = {};
    finger::tap(Point{x, y});
    return Progress::going;
  };
}

/// The finger lands, moves in every frame, and is lifted when it has arrived.
Step drag(Point from, Point to, double seconds) {
  return onceTouchable([=, watch = Stopwatch(), landed = false]() mutable {
    const double passed = watch.passed();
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

constexpr double patience = 10;  // the longest time for a screen to appear, in seconds

/// Waits for a label with these words, taps it, and waits for the result.
Step press(const std::string& words) {
  constexpr double glance = 0.4, moment = 0.6;
  constexpr float swelling = 5;
  return onceTouchable([=, watch = Stopwatch(), seen = Stopwatch(), place = Point(), isPressed = false]() mutable {
    if (isPressed) return seen.passed() < (isGameWaiting() ? patience : moment) ? Progress::going : Progress::done;
    if (watch.passed() > patience) return Progress::failed;
    const Node* scene = director::runningScene();
    const finger::Nodes found = scene ? finger::labelsWithText(*scene, words) : finger::Nodes();
    if (found.empty()) return Progress::going;
    const Point at = found.back()->middleInWindow();
    if (std::hypot(at.x - place.x, at.y - place.y) > swelling) {  // it is still sliding in
      place = at;
      seen = {};
    }
    // The game ignores taps on something that has only just appeared.
    if (seen.passed() < glance) return Progress::going;
    finger::tap(at);
    isPressed = true;
    seen = {};
    return Progress::going;
  });
}

/// Goes on until the game has ended. Tour::gameEnded() then finishes the tour.
Step waitForEnd(double atMost) {
  return waitFor([] { return false; }, atMost);
}

Step turnWheel(Point point, float steps) {
  return [=] {
    touches::wheel(point, steps);
    return Progress::done;
  };
}

Step type(const std::string& text) {
  return waitFor([=] { return textEntry::answer(text); }, patience);
}

Step visit(int64_t member) {
  return [=] {
    GameScene* play = ZupUtility::getGameScene();
    if (play) play->visitShopOf(member);
    return doneIf(play);
  };
}

Step look(IntPoint tile, float scale) {
  return [=] {
    CIsometricMap::sharedMap()->lookAt(tile, scale);
    return Progress::done;
  };
}

Step touch(const std::string& what, float scale, double atMost) {
  const finger::Find find = finger::finderOf(what);
  if (!find) return nullptr;
  return onceTouchable(waitFor(
      [=, isShown = false]() mutable {
        const std::optional<finger::Target> target = find();
        if (!target) return false;
        CIsometricMap::sharedMap()->lookAt(target->tile, scale);
        // The target has to be drawn at its new place before it can be tapped. If somebody stands in front of it,
        // waits until that person has moved on.
        if (!std::exchange(isShown, true)) return false;
        if (target->isFree || finger::isBehindEarnings(*target)) finger::tap(*target);
        return target->isFree;
      },
      atMost));
}

Step open(int state) {
  return [state] {
    Screen::open(state);
    return Progress::done;
  };
}

Step takePicture(const std::string& folder, const std::string& name) {
  return [=] {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    return doneIf(director::renderPicture().savePng(folder + "/" + name + ".png"));
  };
}

Step changeSpeed(double factor) {
  if (factor <= 0) return nullptr;  // otherwise the tour would never end
  return [factor] {
    pace::set(factor);
    return Progress::done;
  };
}

/// Reads the other tour when its turn comes. Otherwise, a tour that plays itself would be read again and again
/// without end.
Step play(const std::string& path, const std::string& pictureFolder) {
  return [=, tour = std::shared_ptr<Tour>()]() mutable {
    if (!tour) {
      tour = std::make_shared<Tour>(path, pictureFolder);
      return Progress::going;
    }
    const Tour::State state = tour->advance();
    return state == Tour::State::playing ? Progress::going : doneIf(state == Tour::State::finished);
  };
}

/// Reads the values for a step from its line. Returns null if a value is missing or if there is more text.
template <class... Values, class Make>
Step read(std::istream& line, Make make) {
  std::tuple<Values...> values;
  const bool complete = std::apply([&](auto&... value) { return static_cast<bool>((line >> ... >> value)); }, values);
  return complete && (line >> std::ws).eof() ? std::apply(make, values) : nullptr;
}

}  // namespace

Tour::Tour(const std::string& diskPath, std::string pictureFolder)
    : file_(diskPath), pictureFolder_(std::move(pictureFolder)) {
  std::ifstream file(diskPath);
  if (!file) {
    logLine("tour not readable: %s", diskPath.c_str());
    state_ = State::failed;
  }
  std::string text;
  for (int number = 1; std::getline(file, text); ++number) {
    text.erase(text.find_last_not_of(" \t\r") + 1);
    text.erase(0, text.find_first_not_of(" \t"));
    if (text.empty() || text.front() == '#') continue;
    lines_.push_back({number, text, parse(text)});
    if (lines_.back().step) continue;
    fail(lines_.back(), "is no step");
    break;
  }
}

Step Tour::parse(const std::string& text) const {
  std::istringstream line(text);
  std::string kind;
  line >> kind;
  if (kind == "wait") return read<double>(line, wait);
  if (kind == "until") return read<int, double>(line, waitForTag);
  if (kind == "state") return read<int, double>(line, waitForState);
  if (kind == "clear" || kind == "rest")
    return read<double>(line, [&](double seconds) { return clear(seconds, kind == "rest"); });
  if (kind == "character") return read<std::string>(line, makeCharacter);
  if (kind == "tap") return read<float, float>(line, [](float x, float y) { return drag({x, y}, {x, y}, 0); });
  if (kind == "knock") return read<float, float, int, double>(line, knock);
  if (kind == "drag")
    return read<float, float, float, float, double>(line, [](float x, float y, float toX, float toY, double seconds) {
      return drag({x, y}, {toX, toY}, seconds);
    });
  if (kind == "wheel")
    return read<float, float, float>(line, [](float x, float y, float steps) { return turnWheel({x, y}, steps); });
  const std::string rest = text.substr(std::min(text.size(), kind.size() + 1));
  if (kind == "type") return type(rest);
  if (kind == "press") return rest.empty() ? nullptr : press(rest);
  if (kind == "play")
    return rest.empty() ? nullptr : play(std::filesystem::path(file_).replace_filename(rest), pictureFolder_);
  if (kind == "open") return read<int>(line, open);
  if (kind == "visit") return read<int64_t>(line, visit);
  if (kind == "look")
    return read<int, int, float>(line, [](int x, int y, float scale) { return look({x, y}, scale); });
  if (kind == "touch") return read<std::string, float, double>(line, touch);
  if (kind == "picture")
    return read<std::string>(line, [this](const std::string& name) { return takePicture(pictureFolder_, name); });
  if (kind == "follow")
    return read<int, double>(line, [](int level, double atMost) -> Step {
      return [player = AutoPlayer(level, atMost)]() mutable { return player.play(); };
    });
  if (kind == "end") return read<double>(line, waitForEnd);
  if (kind == "speed") return read<double>(line, changeSpeed);
  return nullptr;
}

void Tour::fail(const Line& line, const char* why) {
  logLine("%s:%d: %s: \"%s\"", file_.c_str(), line.number, why, line.text.c_str());
  state_ = State::failed;
}

Tour::State Tour::advance() {
  while (state_ == State::playing) {
    if (next_ == lines_.size()) {
      state_ = State::finished;
      break;
    }
    Line& line = lines_[next_];
    const Progress progress = line.step();
    if (progress == Progress::going) break;
    if (progress == Progress::failed) {
      fail(line, "was not reached");
      takePicture(pictureFolder_, "not-reached")();
    }
    ++next_;
  }
  return state_;
}

Tour::State Tour::gameEnded() {
  if (state_ != State::playing || lines_.empty()) return state_;
  if (next_ + 1 == lines_.size() && lines_[next_].text.starts_with("end ")) return state_ = State::finished;
  fail(lines_[next_], "the game ended before it was reached");
  return state_;
}
