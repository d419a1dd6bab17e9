#pragma once

#include <array>

/// How the people in the shop are put together. They are drawn in a space of 100 x 125 pixels, y down; who stands has
/// his feet at (50, 109), the middle of his tile. Whoever looks to the left is the same picture mirrored.
namespace dolls {

/// Pixels of a picture for each pixel of that space: people stay sharp when the player looks closer.
inline constexpr double detail = 1.5;

enum View { front, frontSide, side, backSide, back, views };
/// Resting eyes are closed, as under the shower or in a blink.
enum Mood { calm, resting, happy, upset, moods };

/// What a layer shows, by the numbers that the game's files use. The same number is an item's kind where somebody can
/// wear it there.
enum Part {
  face = 0,  // eyes and brows
  hair = 1,  // a man's; a woman's is in hairBehind, hairOver and hairCap
  hat = 2,   // shown by the game itself, at headPlace
  hairBehind = 3,
  upperArm = 4,
  forearm = 5,
  foot = 6,
  thigh = 7,
  shin = 8,
  chest = 9,
  hips = 10,
  massageWear = 11,  // what a massage lays on the back
  head = 12,         // bare; as an item, glasses, which the game shows at headPlace
  hand = 13,
  headPlace = 14,
  spaWear = 15,  // a towel for who is in the water, a bathrobe for who has left it
  mouth = 16,
  hairOver = 17,  // long hair that falls over the back
  hairCap = 18,
  farUpperArm = 19,
  farForearm = 20,
  farThigh = 21,
  farShin = 22,
  farHand = 23,
  farFoot = 24,
  footWear = 28,  // what foot care puts on
  firstProp = 29  // from here on things that hands hold, and signs over heads
};

/// A part's pictures lie side by side, this large and so many, in pixels of that space. The joint is the point of
/// each that its bone begins at: the neck for all that belongs to the head, the waist for chest and hips.
struct Cell {
  Part part;
  int frames;
  int width, height;
  double jointX, jointY;
};

/// From this frame on hair is put up: front and frontSide.
inline constexpr int hairUp = views + backSide;

// Frames of the head's features: views front, frontSide and side, each in every mood. Of hair: the cap in each view,
// which from behind is all of it; what hangs down in the other views; the cap of who has put it up. Of everything
// with five: a view each.
inline constexpr Cell cells[] = {
    {face, 3 * moods, 44, 44, 22, 41},
    {mouth, 3 * moods, 24, 12, 12, 16},
    {head, views, 44, 44, 22, 41},
    {hair, 2 * views, 64, 76, 32, 46},
    {hat, views, 64, 52, 32, 50},
    {chest, views, 34, 32, 17, 27},
    {hips, views, 44, 40, 22, 7},
    {upperArm, 1, 16, 20, 8, 5},
    {forearm, 1, 16, 20, 8, 5},
    {hand, 1, 12, 12, 6, 3},
    {thigh, 1, 18, 22, 9, 5},
    {shin, 1, 18, 22, 9, 5},
    {foot, views, 20, 14, 8, 4},
    {massageWear, views, 44, 44, 22, 34},
    {spaWear, 2 * views, 44, 62, 22, 34},
    {footWear, views, 20, 14, 8, 4},
};

constexpr const Cell& cellOf(Part part) {
  for (const Cell& cell : cells)
    if (cell.part == part) return cell;
  return cells[0];
}

/// From joint to joint.
namespace bones {
inline constexpr double waistHeight = 27;  // above the floor, who stands straight
inline constexpr double spine = 23;        // waist to neck
inline constexpr double shoulders = 19;    // waist to shoulders
inline constexpr double hipDrop = 4;       // waist to the top of the legs
inline constexpr double upperArm = 10, forearm = 9;
inline constexpr double thigh = 11, shin = 10, ankle = 2;
}  // namespace bones

}  // namespace dolls
