#pragma once

#include <array>

/// The parts of which people are made. A person is drawn in an area of 100 x 125 pixels, in which y points down. The
/// feet of somebody who stands are at (50, 109), the middle of the tile. People who look to the left are drawn
/// mirrored.
namespace dolls {

/// Pixels of a picture file for each pixel of that area. With more than 1, people stay sharp when the player zooms
/// in.
inline constexpr double detail = 1.5;

enum View { front, frontSide, side, backSide, back, views };
/// In the mood `resting` the eyes are closed, for example under the shower or while somebody blinks.
enum Mood { calm, resting, happy, upset, moods };

/// The parts of a person, with their numbers in the game's files. Clothes have the number of the part that wears them
/// as their kind.
enum Part {
  face = 0,  // eyes and brows
  hair = 1,  // men's hair; women's hair is in hairBehind, hairOver and hairCap
  hat = 2,   // drawn by the game itself, at headPlace
  hairBehind = 3,
  upperArm = 4,
  forearm = 5,
  foot = 6,
  thigh = 7,
  shin = 8,
  chest = 9,
  hips = 10,
  massageWear = 11,  // what lies on the back during a massage
  head = 12,         // without hair; an item of this kind is a pair of glasses, which the game draws at headPlace
  hand = 13,
  headPlace = 14,
  spaWear = 15,  // a towel in the water, a bathrobe outside
  mouth = 16,
  hairOver = 17,  // long hair that falls over the back
  hairCap = 18,
  farUpperArm = 19,
  farForearm = 20,
  farThigh = 21,
  farShin = 22,
  farHand = 23,
  farFoot = 24,
  footWear = 28,  // what people wear on their feet during foot care
  firstProp = 29  // from here on objects in hands, and signs above heads
};

/// The pictures of a part. They are side by side, and all have the same size, in pixels of the area above. The joint
/// is the point where the part is attached and around which it turns. For everything on the head this is the neck,
/// for chest and hips the waist.
struct Cell {
  Part part;
  int frames;
  int width, height;
  double jointX, jointY;
};

/// How many frames come before those with women's hair put up, in the views front and frontSide.
inline constexpr int hairUp = views + backSide;

// The frames of each part, in their order:
// - face and mouth: the views front, frontSide and side, each in every mood
// - hair: the hair on the head in all five views (from behind, this is all of the hair), then the hair that hangs
//   down in the other three views, then two frames with the hair put up
// - spaWear: five views in the water, then five outside
// - parts with five frames: one for each view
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

/// The distances between the joints of a person.
namespace bones {
inline constexpr double waistHeight = 27;  // from the floor, for a person who stands straight
inline constexpr double spine = 23;        // waist to neck
inline constexpr double shoulders = 19;    // waist to shoulders
inline constexpr double hipDrop = 4;       // waist to the top of the legs
inline constexpr double upperArm = 10, forearm = 9;
inline constexpr double thigh = 11, shin = 10, ankle = 2;
}  // namespace bones

}  // namespace dolls
