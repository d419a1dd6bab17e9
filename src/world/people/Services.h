#pragma once

#include <span>

#include "src/app/FurnitureKind.h"
#include "src/world/people/People.h"

struct ZupRuleData;

/// How somebody is shown: an animation, or one of several that are numbered in steps.
struct Pose {
  int animation = 0;  // 0 keeps the one he has
  int variants = 1;
  int apart = 5;
  bool isOnce = false;         // it has an end, which minds wait for
  bool isTurnedRound = false;  // he has turned away from where he sits
};
constexpr Pose once(int animation) { return {.animation = animation, .isOnce = true}; }

/// Furniture that people sit or lie on, and how they do it. A pose is drawn for one direction of the piece and
/// mirrored for the other.
struct Seat {
  int furniture;
  int drawnFor;       // the customer's poses
  int clerkDrawnFor;  // and those of whoever works there
  Pose rest;          // until the next step begins
  Pose getUp;         // without having got what he wanted
  int complaint;      // the balloon that he leaves with; 0 when it depends on what he has waited for
};

/// A step of what the shop does for a customer.
struct Service {
  int step;
  int job;  // whose work it is
  int furniture;
  int ZupRuleData::*time;         // how long the customer is at it,
  int ZupRuleData::*clerkTime;    // and his clerk
  bool clerkLeavesEarly = false;  // machines and baths do the rest
  bool isClerksLast = false;      // he isn't needed for the customer's next step
  Pose pose = {}, clerkPose = {};
  int wrap = 0;                 // kind of clothes that the licence lays on him meanwhile: a towel, a pack
  bool baresBack = false;       // he takes off his top
  int complaint = 0;            // the balloon with which he leaves when it never began
  int talk = 0, clerkTalk = 0;  // kinds of speech
  int sound = 0;
  Pose accident = {}, failure = {};  // something goes wrong, and nobody helps
  Pose clerkAccident = {}, clerkFailure = {};
  int questKind = 0;  // of an accident that the player has helped with
  Pose showOff = {};  // when it was his last
  static constexpr int bodyCare = 5;
  int styleSet = 1;  // by whose state a customer leaves gold
};

namespace services {

std::span<const Service> all();
/// Null for what is no step.
const Service* of(int step);
/// What a customer with that kind of licence goes through, in order.
std::span<const int> stepsFor(int licenceKind);
/// A plain one for what nobody sits on.
const Seat& seatOf(int furniture);

}  // namespace services
