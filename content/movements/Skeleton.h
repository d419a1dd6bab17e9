#pragma once

#include <optional>
#include <string>
#include <vector>

#include "content/dolls/Body.h"

/// A point in pixels, relative to the middle of the tile on which the person stands. y points up.
struct Place {
  double x = 0, y = 0;

  bool operator==(const Place&) const = default;
};

/// The angles of an arm or a leg, in degrees forward from hanging down. `upper` is for the upper arm or the thigh,
/// `lower` for the forearm or the shin.
struct Limb {
  double upper = 0, lower = 0;
};

/// An object in a hand, on the body or in the air.
struct Held {
  std::string prop;
  enum Where { nearHand, farHand, air, behind, worn } where = nearHand;
  Place at = {};  // for objects that aren't in a hand
  Place stretched = {1, 1};
};

/// How a person stands, sits or lies. All values are for a person who looks to the right. Angles are in degrees. The
/// near arm and leg are on the viewer's side, the far ones on the other.
struct Pose {
  dolls::View view = dolls::frontSide;
  dolls::Mood mood = dolls::calm;
  Place waist{0, dolls::bones::waistHeight};
  double turn = 0;                  // clockwise, the whole body
  double lean = 0;                  // clockwise, the body above the waist
  double nod = 0;                   // clockwise, the head
  std::optional<dolls::View> look;  // where the head looks, if not in the direction of the body
  // How much taller the body above the waist is, in percent. It grows when the person breathes in, and is below 0
  // when the person crouches.
  double breath = 0;
  Limb nearArm{-6, 6}, farArm{6, 14};
  Limb nearLeg, farLeg;
  // Positions of the hands and feet. If one is set, it is used instead of the angles of that arm or leg.
  std::optional<Place> nearHand, farHand, nearFoot, farFoot;
  std::vector<Held> held;
  double tilt = 0, farTilt = 0;  // clockwise, the objects in the hands
  bool looksLeft = false;
  bool isInWater = false;  // everything below the waist is hidden
  bool areFeetInWater = false;
  bool isHairUp = false;  // long hair doesn't hang down
  double hairSwing = 0;   // clockwise; long hair lags behind the head
};

/// Returns a pose between two others. `part` is 0 at `from` and 1 at `to`.
Pose between(const Pose& from, const Pose& to, double part);

/// A part of the picture of a person, as the game draws it.
struct PlacedPart {
  int part;
  int frame;    // counted from 1
  double x, y;  // the middle of the part, in the area in which people are drawn (see Body.h)
  double rotation;
  Place stretched = {1, 1};
  bool isFlipped = false;

  bool operator==(const PlacedPart&) const = default;
};

/// Returns the parts of a person in this pose, in drawing order. `gap` is how far the game moves a person for this
/// animation; it is subtracted here. Throws if there is no picture of an object that the person holds.
std::vector<PlacedPart> layersOf(const Pose& pose, bool isWoman, Place gap);
