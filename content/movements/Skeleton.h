#pragma once

#include <optional>
#include <string>
#include <vector>

#include "content/dolls/Body.h"

/// A place in pixels, counted from the middle of the tile that somebody stands on, y up.
struct Place {
  double x = 0, y = 0;

  bool operator==(const Place&) const = default;
};

/// Degrees forward from hanging down: of the upper half, and of the lower half.
struct Limb {
  double upper = 0, lower = 0;
};

/// Something in a hand or in the air.
struct Held {
  std::string prop;
  enum Where { nearHand, farHand, air, behind, worn } where = nearHand;
  Place at = {};  // unless a hand has it
  Place stretched = {1, 1};
};

/// How somebody stands, sits or lies, written as he looks to the right.
struct Pose {
  dolls::View view = dolls::frontSide;
  dolls::Mood mood = dolls::calm;
  Place waist{0, dolls::bones::waistHeight};
  double turn = 0;                  // all of him, clockwise
  double lean = 0;                  // what is above the waist
  double nod = 0;                   // the head
  std::optional<dolls::View> look;  // where the head is turned, if not as the body
  double breath = 0;                // in percent, what is above the waist: drawing breath, or bracing oneself
  Limb nearArm{-6, 6}, farArm{6, 14};
  Limb nearLeg, farLeg;
  // Where hands and feet are, whatever their limbs say
  std::optional<Place> nearHand, farHand, nearFoot, farFoot;
  std::vector<Held> held;
  double tilt = 0, farTilt = 0;  // of what the hands hold, clockwise
  bool looksLeft = false;
  bool isInWater = false;  // nothing below the waist can be seen
  bool areFeetInWater = false;
  bool isHairUp = false;  // long hair doesn't hang down
  double hairSwing = 0;   // how far it lags behind, clockwise
};

/// On the way from one to the other: 0 to 1.
Pose between(const Pose& from, const Pose& to, double part);

/// A part as the game draws it.
struct PlacedPart {
  int part;
  int frame;    // from 1
  double x, y;  // its cell's middle, in the doll's space
  double rotation;
  Place stretched = {1, 1};
  bool isFlipped = false;

  bool operator==(const PlacedPart&) const = default;
};

/// In drawing order. `gap` is how far the game moves somebody for this animation. Throws for a prop that nobody drew.
std::vector<PlacedPart> layersOf(const Pose& pose, bool isWoman, Place gap);
