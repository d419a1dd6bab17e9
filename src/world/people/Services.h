#pragma once

#include <span>

#include "src/app/FurnitureKind.h"
#include "src/world/people/People.h"

struct ZupRuleData;

/// An animation for a person. It can have several variants, whose numbers differ by `variantDistance`.
struct Pose {
  int animation = 0;  // 0 doesn't change the current animation
  int variantCount = 1;
  int variantDistance = 5;
  bool isOnce = false;         // the animation is played once, and a person's mind can wait for its end
  bool facesOtherWay = false;  // the person faces the other way than usual on that seat
};
/// A pose whose animation is played only once.
constexpr Pose once(int animation) { return {.animation = animation, .isOnce = true}; }

/// Furniture on which people sit or lie, and their poses there. The poses are drawn for one direction of the
/// furniture, and mirrored if it has the other one.
struct Seat {
  int furniture;              // a furniture::Kind
  int customerPoseDirection;  // the direction for which the customer's poses are drawn: 0 or 1
  int clerkPoseDirection;     // the same for the clerk's poses
  Pose restPose;              // while the customer waits for the next step
  Pose getUpPose;             // for a disappointed customer who gets up
  int complaintBalloon;       // balloon of a customer who leaves angry; 0 if it depends on the service
};

/// One step of a service, such as washing the hair.
struct ServiceStep {
  int step;                            // a people::Step
  int job;                             // the people::Job that the clerk needs
  int furniture;                       // the furniture::Kind where it takes place
  int ZupRuleData::*customerTime;      // how long it takes the customer, in milliseconds
  int ZupRuleData::*clerkTime;         // the same for the clerk
  bool clerkLeavesEarly = false;       // a machine or a bath does the rest
  bool clerkLeavesAfterwards = false;  // the clerk walks away after this step, and doesn't wait for the next one
  Pose pose = {}, clerkPose = {};
  int wrapSlot = 0;          // the doll's slot for the customer's towel or foot bath; 0 if this step needs none
  bool takesOffTop = false;  // the customer takes off the top
  int complaintBalloon = 0;  // balloon of a customer who leaves because this step couldn't begin
  int customerTalk = 0, clerkTalk = 0;       // what the customer and the clerk say: kinds for Speech::CreateMent()
  int sound = 0;                             // played when the clerk begins; 0 for none
  Pose accidentPose = {}, failurePose = {};  // when something goes wrong, and when nobody helps
  Pose clerkAccidentPose = {}, clerkFailurePose = {};
  int questKind = 0;     // the number of this step in quests about accidents
  Pose resultPose = {};  // after the last step, to show the result
  /// Whether the shop's style for body care decides how much extra gold the customer leaves. Otherwise it is the
  /// style for beauty, also for foot care, spa and henna.
  bool paysForBodyCareStyle = false;
};

namespace services {

std::span<const ServiceStep> all();
/// Returns the row for a people::Step, or null if there is none.
const ServiceStep* of(int step);
/// The steps of the service that a kind of licence offers, in order.
std::span<const int> stepsFor(int licenceKind);
/// Returns a seat with default values if people don't sit there.
const Seat& seatOf(int furniture);

}  // namespace services
