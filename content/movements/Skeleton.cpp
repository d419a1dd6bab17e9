#include "content/movements/Skeleton.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

#include "content/dolls/Props.h"

using namespace dolls;

namespace {

constexpr double perDegree = std::numbers::pi / 180;

// For each view, how far the near shoulder and hip are from the spine. The far ones are at the same distance on the
// other side.
constexpr double shoulderAt[] = {8, 6.5, 1, 6.5, 8}, hipAt[] = {4.5, 3.8, 1, 3.8, 4.5};

bool isFlat(View view) { return view == front || view == back; }
bool isFromBehind(View view) { return view >= backSide; }

Place operator+(Place a, Place b) { return {a.x + b.x, a.y + b.y}; }
Place operator-(Place a, Place b) { return {a.x - b.x, a.y - b.y}; }
double mix(double a, double b, double part) { return a + (b - a) * part; }
Place mix(Place a, Place b, double part) { return {mix(a.x, b.x, part), mix(a.y, b.y, part)}; }
Limb mix(Limb a, Limb b, double part) { return {mix(a.upper, b.upper, part), mix(a.lower, b.lower, part)}; }

/// Turns a point clockwise around (0, 0).
Place turned(Place place, double degrees) {
  const double c = std::cos(degrees * perDegree), s = std::sin(degrees * perDegree);
  return {place.x * c + place.y * s, -place.x * s + place.y * c};
}

/// An arm or a leg: how far its two halves are turned clockwise, and the positions of its three joints.
struct Bones {
  double upperTurn, lowerTurn;
  Place start, middle, end;
};

Bones hanging(Place start, double upperTurn, double lowerTurn, double upper, double lower) {
  const Place middle = start + turned({0, -upper}, upperTurn);
  return {upperTurn, lowerTurn, start, middle, middle + turned({0, -lower}, lowerTurn)};
}

/// Bends an arm or a leg so that it ends at `end`. If it is too short, it points there. `side` is the direction in
/// which the elbow or the knee points: 1 or -1.
Bones reaching(Place start, Place end, double upper, double lower, double side) {
  const double dx = end.x - start.x, dy = end.y - start.y;
  const double distance = std::clamp(std::hypot(dx, dy), std::abs(upper - lower) + 0.1, upper + lower - 0.01);
  const double way = std::atan2(-dx, -dy) / perDegree;  // the direction of `end`, clockwise from hanging down
  const double bend =
      std::acos((upper * upper + distance * distance - lower * lower) / (2 * upper * distance)) / perDegree;
  const double upperTurn = way + side * bend;
  const Place middle = start + turned({0, -upper}, upperTurn);
  const double lowerTurn = std::atan2(-(end.x - middle.x), -(end.y - middle.y)) / perDegree;
  return {upperTurn, lowerTurn, start, middle, middle + turned({0, -lower}, lowerTurn)};
}

/// Rounds to eighths. The difference is invisible, and equal values make the files smaller.
double rounded(double value) { return std::round(value * 8) / 8; }

int propNumber(const std::string& name) {
  const auto* found = std::ranges::find(propNames, name);
  if (found == std::end(propNames)) throw std::runtime_error("there is no " + name + " to hold");
  return firstProp + static_cast<int>(found - propNames);
}

/// A leg that is bent towards the viewer or away. It looks shorter, so its two halves are drawn over each other.
Bones shortened(Place start, Place end, double upper, double lower) {
  const double distance = std::min(std::hypot(end.x - start.x, end.y - start.y), upper + lower);
  const double turn = std::atan2(-(end.x - start.x), -(end.y - start.y)) / perDegree;
  return {turn, turn, start, start + turned({0, lower - distance}, turn), start + turned({0, -distance}, turn)};
}

/// Places the parts of a person in the area in which people are drawn.
class Builder {
 public:
  Builder(const Pose& pose, bool isWoman, Place gap)
      : pose_(pose), isWoman_(isWoman), gap_(gap), stretched_{1 - pose.breath / 200, 1 + pose.breath / 100} {}

  std::vector<PlacedPart> build() {
    const double spine = pose_.turn + pose_.lean;
    const Place neck = pose_.waist + turned({0, bones::spine * stretched_.y}, spine);
    const Bones nearArm = arm(pose_.nearArm, pose_.nearHand, 1), farArm = arm(pose_.farArm, pose_.farHand, -1);
    const Bones nearLeg = leg(pose_.nearLeg, pose_.nearFoot, 1), farLeg = leg(pose_.farLeg, pose_.farFoot, -1);
    const View look = pose_.look.value_or(pose_.view);
    const int view = pose_.view + 1, headView = look + 1;
    const double headTurn = spine + pose_.nod;
    const bool hasLongHair = isWoman_ && !pose_.isHairUp, isHairOver = isFromBehind(pose_.view) || isFromBehind(look);

    // If the front of the person can be seen, raised hands are in front of the face.
    const auto depthOf = [&](const Bones& arm, bool isFar) {
      const bool isRaised = turned(arm.end - neck, -spine).y > 0;
      if (isFar && !isFlat(pose_.view)) return behindBody;
      return isRaised && !isFromBehind(pose_.view) ? beforeHead : beforeBody;
    };
    const auto addArms = [&](Depth depth) {
      if (depthOf(farArm, true) == depth) {
        addArm(farArm, Part(farUpperArm), Part(farForearm), Part(farHand));
        held(Held::farHand, farArm.end, pose_.farTilt);
      }
      if (depthOf(nearArm, false) == depth) addArm(nearArm, upperArm, forearm, hand);
    };

    held(Held::behind, {});
    addArms(behindBody);
    if (hasLongHair && !isHairOver)
      add(hairBehind, hair, headView + views, neck, headTurn + pose_.hairSwing, stretched_);
    if (!pose_.isInWater) {
      addLeg(farLeg, Part(farThigh), Part(farShin), Part(farFoot));
      addLeg(nearLeg, thigh, shin, foot);
      add(hips, hips, view, pose_.waist, pose_.turn);
    }
    add(chest, chest, view, pose_.waist, spine, stretched_);
    add(massageWear, massageWear, view, pose_.waist, spine, stretched_);
    add(spaWear, spaWear, pose_.isInWater ? view : view + views, pose_.waist, spine, stretched_);
    addArms(beforeBody);
    held(Held::worn, {});
    if (hasLongHair && isHairOver && !isFromBehind(look))
      add(hairOver, hair, headView + views, neck, headTurn + pose_.hairSwing, stretched_);
    add(head, head, headView, neck, headTurn, stretched_);
    add(headPlace, hat, headView, neck, headTurn, stretched_);
    if (!isFromBehind(look)) {
      const int features = int{look} * moods + pose_.mood + 1;
      add(face, face, features, neck, headTurn, stretched_);
      add(mouth, mouth, features, neck, headTurn, stretched_);
    }
    const bool isHairUp = isWoman_ && pose_.isHairUp && look <= frontSide;
    add(isWoman_ ? hairCap : hair, hair, isHairUp ? hairUp + headView : headView, neck, headTurn, stretched_);
    addArms(beforeHead);
    held(Held::nearHand, nearArm.end, pose_.tilt);
    held(Held::air, {});
    return std::move(parts_);
  }

 private:
  enum Depth { behindBody, beforeBody, beforeHead };

  /// Converts an angle of an arm or a leg into a clockwise one. Seen from the front or from behind, arms and legs are
  /// spread to their own side; seen from the side, they swing forward.
  double forward(double degrees, double side) const {
    return pose_.turn - (isFlat(pose_.view) ? side * degrees : degrees);
  }

  Bones arm(const Limb& limb, const std::optional<Place>& hand, double side) const {
    const double spine = pose_.turn + pose_.lean;
    const Place shoulder =
        pose_.waist + turned({side * shoulderAt[pose_.view], bones::shoulders * stretched_.y}, spine);
    if (hand) return reaching(shoulder, *hand, bones::upperArm, bones::forearm + 2, isFlat(pose_.view) ? -side : 1);
    return hanging(shoulder, forward(limb.upper, side) + pose_.lean, forward(limb.lower, side) + pose_.lean,
                   bones::upperArm, bones::forearm);
  }
  Bones leg(const Limb& limb, const std::optional<Place>& foot, double side) const {
    const Place hip = pose_.waist + turned({side * hipAt[pose_.view], -bones::hipDrop}, pose_.turn);
    if (foot) {
      const Place ankle = *foot + Place{0, bones::ankle};
      return isFlat(pose_.view) ? shortened(hip, ankle, bones::thigh, bones::shin)
                                : reaching(hip, ankle, bones::thigh, bones::shin, -1);
    }
    return hanging(hip, forward(limb.upper, side), forward(limb.lower, side), bones::thigh, bones::shin);
  }

  void addArm(const Bones& arm, Part upper, Part lower, Part end) {
    add(end, dolls::hand, 1, arm.end, arm.lowerTurn);
    add(lower, forearm, 1, arm.middle, arm.lowerTurn);
    add(upper, upperArm, 1, arm.start, arm.upperTurn);
  }
  void addLeg(const Bones& leg, Part upper, Part lower, Part end) {
    add(lower, shin, 1, leg.middle, leg.lowerTurn);
    add(upper, thigh, 1, leg.start, leg.upperTurn);
    // Feet stay flat on the floor, unless the whole body is turned.
    if (!pose_.areFeetInWater) add(end, dolls::foot, pose_.view + 1, leg.end, pose_.turn);
    if (end == dolls::foot) add(footWear, footWear, pose_.view + 1, leg.end, pose_.turn);
  }

  void held(Held::Where where, Place hand, double tilt = 0) {
    constexpr Place grip{propSize / 2.0 - gripX, gripY - propSize / 2.0};
    const bool isInHand = where == Held::nearHand || where == Held::farHand;
    for (const Held& thing : pose_.held)
      if (thing.where == where)
        put(propNumber(thing.prop), 1, hand + (isInHand ? turned(grip, tilt) : thing.at), tilt, thing.stretched);
  }

  /// Adds a part. `joint` is the position of its joint, around which it is turned.
  void add(Part part, Part cellOfPart, int frame, Place joint, double turn, Place stretched = {1, 1}) {
    const Cell& cell = cellOf(cellOfPart);
    const Place middle{(cell.width / 2.0 - cell.jointX) * stretched.x,
                       (cell.jointY - cell.height / 2.0) * stretched.y};
    put(part, frame, joint + turned(middle, turn), turn, stretched);
  }

  void put(int part, int frame, Place middle, double turn, Place stretched = {1, 1}) {
    constexpr double floorX = 50, floorY = 109;  // the middle of the tile, in the area in which people are drawn
    const double side = pose_.looksLeft ? -1 : 1;
    parts_.push_back({.part = part,
                      .frame = frame,
                      .x = rounded(floorX + side * middle.x - gap_.x),
                      .y = rounded(floorY - middle.y + gap_.y),
                      .rotation = rounded(side * turn),
                      .stretched = stretched,
                      .isFlipped = pose_.looksLeft});
  }

  const Pose& pose_;
  const bool isWoman_;
  const Place gap_;
  const Place stretched_;  // the scale of everything above the waist
  std::vector<PlacedPart> parts_;
};

template <class T>
std::optional<T> mixed(const std::optional<T>& a, const std::optional<T>& b, double part) {
  if (a && b) return mix(*a, *b, part);
  return part < 0.5 ? a : b;
}

}  // namespace

Pose between(const Pose& from, const Pose& to, double part) {
  Pose pose = part < 0.5 ? from : to;
  pose.waist = mix(from.waist, to.waist, part);
  pose.turn = mix(from.turn, to.turn, part);
  pose.lean = mix(from.lean, to.lean, part);
  pose.nod = mix(from.nod, to.nod, part);
  pose.breath = mix(from.breath, to.breath, part);
  pose.tilt = mix(from.tilt, to.tilt, part);
  pose.farTilt = mix(from.farTilt, to.farTilt, part);
  pose.nearArm = mix(from.nearArm, to.nearArm, part);
  pose.farArm = mix(from.farArm, to.farArm, part);
  pose.nearLeg = mix(from.nearLeg, to.nearLeg, part);
  pose.farLeg = mix(from.farLeg, to.farLeg, part);
  pose.nearHand = mixed(from.nearHand, to.nearHand, part);
  pose.farHand = mixed(from.farHand, to.farHand, part);
  pose.nearFoot = mixed(from.nearFoot, to.nearFoot, part);
  pose.farFoot = mixed(from.farFoot, to.farFoot, part);
  for (size_t i = 0; i < std::min(from.held.size(), to.held.size()); ++i)
    if (from.held[i].prop == to.held[i].prop && from.held[i].where == to.held[i].where)
      pose.held[i].at = mix(from.held[i].at, to.held[i].at, part);
  return pose;
}

std::vector<PlacedPart> layersOf(const Pose& pose, bool isWoman, Place gap) {
  return Builder(pose, isWoman, gap).build();
}
