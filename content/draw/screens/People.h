#pragma once

#include "content/draw/Pictures.h"

namespace people {

/// The guide wears her hair in two buns, and the shop's apron.
struct Look {
  int hair = 1, face = 1;  // as dolls have them
  // In the same units as the person
  void (*clothes)(Canvas& canvas) = nullptr;
  void (*behind)(Canvas& canvas) = nullptr;  // what the head hides a part of
  void (*over)(Canvas& canvas) = nullptr;    // glasses, hats
  bool isOld = false;
  bool waves = false;  // with one hand, in the apron
};

inline constexpr Look blonde{129, 16}, black{14, 55}, red{220, 20}, boy{13, 30};
/// Everybody's first friend, who has stories and a shop.
extern const Look catherine;

/// What clothes cover, from the neck to below the picture's end.
Shape torso();
/// The lines that part hanging arms from it.
void arms(Canvas& canvas);
/// From the hair down to the waist, 240 x 330. The face is still empty: its eyes belong 28 left and right of
/// (120, 112), its mouth to (120, 149).
void person(Canvas& canvas, const Look& look);
/// From 1, open, down to 0.
void eyes(Canvas& canvas, Point middle, double openness, const Look& look = {});
void smile(Canvas& canvas, Point centre, const Look& look = {});
/// What the game moves in a face: 15 frames of 124 x 56 that blink, and 20 of 60 x 40 that say two sentences. The
/// middle of the eyes' frame belongs 5 right of the face's, and that of the mouth's 5 left of it and 42 lower.
void lookAbout(Canvas& canvas, const Look& look, int frame);
void talk(Canvas& canvas, const Look& look, int frame);
/// In front of her, with its hand at what she holds; `side` is -1 for the left one.
void holdingArm(Canvas& canvas, double side);
/// With her face.
void smiling(Canvas& canvas, const Look& look);

/// The pictures of a ui/faces/Portrait.h: whoever `draw` puts where a person would be, and what moves in his face.
std::vector<Picture> portrait(const std::string& name, const Look& look,
                              const std::function<void(Canvas&, const Look&)>& draw = person);
/// The same for somebody whose face is drawn already.
Picture stillPortrait(const std::string& name, const std::function<void(Canvas&)>& draw);

}  // namespace people
