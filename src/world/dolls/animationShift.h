#pragma once

#include "engine/Geometry.h"

/// Some animations show the person away from the middle of the tile, for example next to a chair or on a bed. This
/// table contains the distances. The program that creates the animations (content/movements) uses it, too.
struct AnimationShift {
  /// The shift is for all animation numbers in this range that are multiples of five. The numbers between them mostly
  /// show the same animations, but without the shift.
  int firstAnimation, lastAnimation;
  Point shift;  // in pixels; y points up
};

inline constexpr AnimationShift animationShifts[] = {
    {60, 65, {-33, 2.5f}},     {70, 95, {15, -5}},        {105, 105, {10, 25}},      {110, 110, {15, 25}},
    {115, 115, {10, 25}},      {135, 135, {5, 19.9f}},    {140, 150, {-5, 15}},      {190, 190, {12, 10}},
    {240, 245, {10, 25}},      {250, 250, {6.5f, 25.1f}}, {255, 255, {10, 22.5f}},   {260, 260, {18.6f, 27.3f}},
    {265, 265, {15, 24.5f}},   {355, 355, {16.5f, 31}},   {360, 360, {0, 16.5f}},    {365, 365, {11.5f, 28}},
    {370, 370, {0, 5}},        {375, 375, {3, 15}},       {380, 380, {1.5f, 17}},    {385, 385, {-1.5f, 23}},
    {395, 395, {11.5f, 6.5f}}, {400, 400, {1, 10.5f}},    {405, 405, {-33, 0}},      {410, 410, {-34.5f, 13}},
    {415, 415, {-26.5f, 0}},   {420, 420, {-28, 5.5f}},   {425, 425, {-14.5f, 28}},  {430, 430, {-14, 27}},
    {455, 455, {2, 28.6f}},    {460, 460, {0, 27.1f}},    {470, 470, {15.5f, 8.5f}}, {495, 495, {-27, 0.5f}},
    {575, 580, {0, 15}}};

constexpr Point animationShiftInPixels(int animation) {
  for (const AnimationShift& row : animationShifts)
    if (animation >= row.firstAnimation && animation <= row.lastAnimation && animation % 5 == 0) return row.shift;
  return {};
}
