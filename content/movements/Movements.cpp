#include "content/movements/Movements.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <functional>
#include <iterator>
#include <sstream>
#include <stdexcept>

#include "content/dolls/Props.h"
#include "content/movements/Reflexes.h"

using namespace dolls;

namespace {

using Words = std::istringstream;

template <class T>
T take(Words& words) {
  T value;
  if (!(words >> value)) throw std::runtime_error("something is missing");
  return value;
}
Place takePlace(Words& words) {
  const auto x = take<double>(words);
  return {x, take<double>(words)};
}
Limb takeLimb(Words& words) {
  const auto upper = take<double>(words);
  return {upper, take<double>(words)};
}
template <size_t count>
int takeOneOf(Words& words, const char* const (&names)[count]) {
  const auto word = take<std::string>(words);
  const auto* name = std::ranges::find(names, word);
  if (name == std::end(names)) throw std::runtime_error("what is " + word + "?");
  return static_cast<int>(name - names);
}

constexpr const char* viewNames[] = {"front", "frontSide", "side", "backSide", "back"};
constexpr const char* moodNames[] = {"calm", "resting", "happy", "upset"};

void hold(Pose& pose, Words& words, Held::Where where) {
  const auto prop = take<std::string>(words);
  pose.held.push_back({prop, where, where == Held::nearHand || where == Held::farHand ? Place() : takePlace(words)});
}

const std::map<std::string, std::function<void(Pose&, Words&)>> properties{
    {"view", [](Pose& pose, Words& words) { pose.view = View(takeOneOf(words, viewNames)); }},
    {"mood", [](Pose& pose, Words& words) { pose.mood = Mood(takeOneOf(words, moodNames)); }},
    {"look", [](Pose& pose, Words& words) { pose.look = View(takeOneOf(words, viewNames)); }},
    {"breath", [](Pose& pose, Words& words) { pose.breath = take<double>(words); }},
    {"at", [](Pose& pose, Words& words) { pose.waist = takePlace(words); }},
    {"turn", [](Pose& pose, Words& words) { pose.turn = take<double>(words); }},
    {"lean", [](Pose& pose, Words& words) { pose.lean = take<double>(words); }},
    {"nod", [](Pose& pose, Words& words) { pose.nod = take<double>(words); }},
    {"arm", [](Pose& pose, Words& words) { pose.nearArm = takeLimb(words), pose.nearHand = {}; }},
    {"farArm", [](Pose& pose, Words& words) { pose.farArm = takeLimb(words), pose.farHand = {}; }},
    {"leg", [](Pose& pose, Words& words) { pose.nearLeg = takeLimb(words), pose.nearFoot = {}; }},
    {"farLeg", [](Pose& pose, Words& words) { pose.farLeg = takeLimb(words), pose.farFoot = {}; }},
    {"hand", [](Pose& pose, Words& words) { pose.nearHand = takePlace(words); }},
    {"farHand", [](Pose& pose, Words& words) { pose.farHand = takePlace(words); }},
    {"foot", [](Pose& pose, Words& words) { pose.nearFoot = takePlace(words); }},
    {"farFoot", [](Pose& pose, Words& words) { pose.farFoot = takePlace(words); }},
    {"feet",
     [](Pose& pose, Words&) {
       pose.nearFoot = Place{4, 0}, pose.farFoot = Place{-4, 0};
     }},
    {"hold", [](Pose& pose, Words& words) { hold(pose, words, Held::nearHand); }},
    {"farHold", [](Pose& pose, Words& words) { hold(pose, words, Held::farHand); }},
    {"tilt", [](Pose& pose, Words& words) { pose.tilt = take<double>(words); }},
    {"farTilt", [](Pose& pose, Words& words) { pose.farTilt = take<double>(words); }},
    {"show", [](Pose& pose, Words& words) { hold(pose, words, Held::air); }},
    {"behind", [](Pose& pose, Words& words) { hold(pose, words, Held::behind); }},
    {"wear",
     [](Pose& pose, Words& words) {
       hold(pose, words, Held::worn);
       const Place size = takePlace(words);
       pose.held.back().stretched = {size.x / propSize, size.y / propSize};
     }},
    {"glass",
     [](Pose& pose, Words& words) {
       const Place at = takePlace(words), size = takePlace(words);
       pose.held.push_back({"glass", Held::air, at, {size.x / propSize, size.y / propSize}});
     }},
    {"hairUp", [](Pose& pose, Words&) { pose.isHairUp = true; }},
    {"empty", [](Pose& pose, Words&) { pose.held.clear(); }},
    {"left", [](Pose& pose, Words&) { pose.looksLeft = true; }},
    {"water", [](Pose& pose, Words&) { pose.isInWater = true; }},
    {"wading", [](Pose& pose, Words&) { pose.areFeetInWater = true; }}};

void apply(const std::string& word, Pose& pose, Words& words) {
  const auto property = properties.find(word);
  if (property == properties.end()) throw std::runtime_error("what is " + word + "?");
  property->second(pose, words);
}

/// Creates an animation of a walking person. While a foot is on the floor, it moves back as fast as the person moves
/// forward. Otherwise the feet would seem to slide.
Movement walk(Words& words) {
  Pose pose;
  pose.view = View(takeOneOf(words, viewNames));
  const Place step = takePlace(words);
  for (std::string word; words >> word;) apply(word, pose, words);
  const bool carries = !pose.held.empty(), isFlat = pose.view == front || pose.view == back;
  Movement movement;
  constexpr int frames = 8;
  for (int frame = 0; frame < frames; ++frame) {
    const auto footAt = [&](int phase) {
      const int at = phase % frames;
      const bool isOnFloor = at < frames / 2;
      const double along = isOnFloor ? frames / 4.0 - at : at - frames * 0.75;
      const double lift = isOnFloor ? 0 : 5.5 * std::sin((at - frames / 2 + 0.5) * 3.14159 / (frames / 2));
      return Place{step.x * along, step.y * along + lift};
    };
    Pose now = pose;
    const double apart = pose.view == side ? 0 : isFlat ? 4.5 : 3;
    const Place nearFoot = footAt(frame), farFoot = footAt(frame + frames / 2);
    now.nearFoot = Place{nearFoot.x + apart, nearFoot.y};
    now.farFoot = Place{farFoot.x - apart, farFoot.y};
    const double turn = (frame + 0.5) * 3.14159 / 4, rise = std::abs(std::sin(turn + 0.5 * 3.14159 / 4));
    const double swing = 32 * std::cos(turn);
    now.waist.y = bones::waistHeight - 2.8 + rise * 2.2;
    now.breath = rise * 4 - 2;
    // Seen from the front or from behind, people sway from one foot to the other. Seen from the side, they lean
    // forward.
    now.waist.x = isFlat ? std::sin(turn) : 0;
    now.lean = isFlat ? -2 * std::sin(turn) : 4;
    now.nod = isFlat ? 3 * std::sin(turn) : -3 - 3 * rise;
    if (!carries && isFlat) {
      // Seen from the front, swinging arms stay close to the body.
      now.nearArm = {12 - swing / 3, 6 - swing / 3};
      now.farArm = {12 + swing / 3, 6 + swing / 3};
    } else if (!carries) {
      now.nearArm = {-swing, -swing + 12};
      now.farArm = {swing, swing + 12};
    }
    movement.push_back(now);
  }
  reflexes::swingHair(movement);
  return movement;
}

class Reader {
 public:
  void read(const std::string& text) {
    Words words(text);
    const auto first = take<std::string>(words);
    if (first == "pose") return readPose(words);
    const bool isWalk = first == "walk";
    const std::string numbers = isWalk ? take<std::string>(words) : first;
    if (numbers.find_first_not_of("0123456789,") != std::string::npos)
      throw std::runtime_error("what is " + numbers + "?");
    const Movement movement = isWalk ? walk(words) : readMovement(words);
    if (movement.empty()) throw std::runtime_error("something is missing");
    Words each(numbers);
    for (std::string number; std::getline(each, number, ',');) movements[std::stoi(number)] = movement;
  }

  std::map<int, Movement> movements;

 private:
  void readPose(Words& words) {
    const auto name = take<std::string>(words);
    Pose pose;
    for (std::string word; words >> word;) {
      if (const auto base = poses_.find(word); base != poses_.end()) pose = base->second;
      else apply(word, pose, words);
    }
    poses_[name] = pose;
  }

  /// Reads pairs of a pose and the number of frames that it takes to get there. An animation usually begins on the
  /// way from its last pose to the first; with "once" it begins in the first pose. Slow movements only change in
  /// every other frame: the difference is invisible, and it keeps the tables small.
  Movement readMovement(Words& words) {
    constexpr int slow = 10;
    std::vector<std::pair<Pose, int>> keys;
    bool isOnce = false;
    for (std::string word; words >> word;) {
      if (word == "once") {
        isOnce = true;
        continue;
      }
      const auto pose = poses_.find(word);
      if (pose == poses_.end()) throw std::runtime_error("there is no pose " + word);
      keys.emplace_back(pose->second, take<int>(words));
    }
    Movement movement;
    std::vector<size_t> held;  // frames that will be replaced by the next one
    for (size_t i = 0; i < keys.size(); ++i) {
      const auto& [pose, frames] = keys[i];
      const Pose& before = i > 0 ? keys[i - 1].first : isOnce ? pose : keys.back().first;
      for (int frame = 1; frame <= frames; ++frame) {
        const double part = double(frame) / frames;
        if (frames >= slow && frame % 2 == 1 && frame < frames) held.push_back(movement.size());
        movement.push_back(between(before, pose, part * part * (3 - 2 * part)));
      }
    }
    reflexes::blink(movement);
    reflexes::swingHair(movement);
    for (const size_t frame : held) movement[frame] = movement[frame + 1];
    return movement;
  }

  std::map<std::string, Pose> poses_;
};

}  // namespace

std::map<int, Movement> readMovements(const std::filesystem::path& file) {
  std::ifstream lines(file);
  if (!lines) throw std::runtime_error(file.string() + " is not there");
  Reader reader;
  int number = 0, begin = 0;
  std::string entry;
  const auto read = [&] {
    try {
      if (!entry.empty()) reader.read(entry);
    } catch (const std::exception& error) {
      throw std::runtime_error(file.string() + ":" + std::to_string(begin) + ": " + error.what());
    }
    entry.clear();
  };
  for (std::string line; std::getline(lines, line);) {
    ++number;
    line = line.substr(0, line.find_first_of("#\r"));
    if (line.find_first_not_of(" \t") == std::string::npos) continue;
    if (line[0] != ' ') read(), begin = number;
    entry += line;
  }
  read();
  return reader.movements;
}
