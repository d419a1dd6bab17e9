#pragma once

#include "content/draw/Pictures.h"

namespace people {

/// What a person looks like. By default it is the guide, who wears her hair in two buns, and the apron of the shop.
struct Look {
  int hair = 1, face = 1;  // the item numbers, as for dolls
  // These draw in the units of person(). If `clothes` is null, the person wears the apron.
  void (*clothes)(Canvas& canvas) = nullptr;
  void (*behind)(Canvas& canvas) = nullptr;  // something that the head partly hides
  void (*over)(Canvas& canvas) = nullptr;    // glasses, hats
  bool isOld = false;
  bool waves = false;  // raises one hand; only for people in the apron
};

inline constexpr Look blonde{129, 16}, black{14, 55}, red{220, 20}, boy{13, 30};
/// The first friend of every player. She has stories and a shop.
extern const Look catherine;

/// The outline of the body that clothes cover. It reaches from the neck to below the picture's lower edge.
Shape torso();
/// The lines between the body and the arms that hang down.
void arms(Canvas& canvas);
/// Draws a person from the hair down to the waist, on 240 x 330 units, but without eyes and mouth. The eyes belong 28
/// units to the left and to the right of (120, 112), and the mouth belongs at (120, 149).
void person(Canvas& canvas, const Look& look);
/// `openness` goes from 0 (closed) to 1 (open).
void eyes(Canvas& canvas, Point middle, double openness, const Look& look = {});
void smile(Canvas& canvas, Point centre, const Look& look = {});
/// The frames with which the game moves a face: 15 of 124 x 56 units, in which the eyes blink, and 20 of 60 x 40
/// units, in which the mouth says two sentences. The middle of the eyes' frames belongs 5 units to the right of the
/// middle of the face, and that of the mouth's frames 5 units to the left of it and 42 units lower.
void lookAbout(Canvas& canvas, const Look& look, int frame);
void talk(Canvas& canvas, const Look& look, int frame);
/// The arm of a person who holds something in front of her body. `side` is -1 for the arm on the left, and 1 for the
/// one on the right.
void holdingArm(Canvas& canvas, double side);
/// Draws a person together with the eyes and a smile.
void smiling(Canvas& canvas, const Look& look);

/// Creates the pictures for src/ui/faces/Portrait.h. `draw` draws the person without eyes and mouth. These are added
/// as separate pictures, because the game moves them.
std::vector<Picture> portrait(const std::string& name, const Look& look,
                              const std::function<void(Canvas&, const Look&)>& draw = person);
/// Creates a portrait of somebody whose eyes and mouth don't move. `draw` draws the whole face.
Picture stillPortrait(const std::string& name, const std::function<void(Canvas&)>& draw);

}  // namespace people
