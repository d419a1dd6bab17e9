#include "src/world/people/Services.h"

#include <algorithm>
#include <iterator>

#include "src/data/ZupRuleData.h"
#include "src/world/people/PersonBalloons.h"

namespace {

using namespace people;
using Rule = ZupRuleData;
using Balloon = PersonBalloons::Balloon;

/// A pose with two variants that is played only once.
constexpr Pose playOnceWithVariants(int animation, int variantDistance = 5) {
  return {.animation = animation, .variantCount = 2, .variantDistance = variantDistance, .isOnce = true};
}

// Numbers in the table of sounds
constexpr int scissorsSound = 19, permSound = 20, waterSound = 21, dryerSound = 38, dyeSound = 43;

// Poses are given as numbers of animations, for example {120}. A second number says how many variants there are.

// The furniture, the directions for which the customer's and the clerk's poses are drawn, the poses for waiting and
// for getting up, and the balloon of a customer who leaves angry
constexpr Seat seats[] = {
    {furniture::cut, 0, 0, {120}, once(125), 0},
    {furniture::perm, 0, 1, {575}, once(135), Balloon::wantsHairChair},
    {furniture::sofa, 0, 0, {55}, once(330), 0},
    {furniture::makeup, 0, 1, {155}, once(190), Balloon::foundNoClerk},
    {furniture::nail, 1, 0, {200}, once(235), Balloon::foundNoClerk},
    {furniture::shampoo, 1, 1, {495}, once(100), Balloon::wantsHairChair},
    {furniture::massage, 1, 1, {595}, once(100), Balloon::wantsMassage},
    {furniture::tanning, 0, 1, {740}, once(190), Balloon::wantsTan},
    {furniture::footcare, 0, 0, {765}, once(190), Balloon::wantsFootcare},
    {furniture::spa, 1, 1, {745}, once(190), Balloon::wantsSpa},
    {furniture::henna, 1, 1, {820}, once(830), Balloon::wantsHenna},
};
/// For furniture on which people don't sit.
constexpr Seat defaultSeat{-1, 0, 0, {}, {}, 0};

constexpr ServiceStep serviceSteps[] = {
    {.step = cut,
     .job = hairStylist,
     .furniture = furniture::cut,
     .customerTime = &Rule::motion_cut,
     .clerkTime = &Rule::motion_cut,
     .pose = {120},
     .clerkPose = {105, 3},
     .complaintBalloon = Balloon::wantsCut,
     .customerTalk = 67,
     .clerkTalk = 62,
     .sound = scissorsSound,
     .accidentPose = {335},
     .failurePose = playOnceWithVariants(435),
     .clerkAccidentPose = {355},
     .clerkFailurePose = {340},
     .questKind = 2},
    {.step = perm,
     .job = hairStylist,
     .furniture = furniture::perm,
     .customerTime = &Rule::motion_permGuest,
     .clerkTime = &Rule::motion_perm,
     .clerkLeavesEarly = true,
     .clerkLeavesAfterwards = true,
     .pose = {575},
     .clerkPose = {130},
     .customerTalk = 72,
     .sound = permSound,
     .accidentPose = {375, 2},
     .failurePose = playOnceWithVariants(385, 15),
     .questKind = 3},
    {.step = dye,
     .job = hairStylist,
     .furniture = furniture::cut,
     .customerTime = &Rule::motion_dye,
     .clerkTime = &Rule::motion_dye,
     .pose = {120},
     .clerkPose = {240, 3},
     .customerTalk = 82,
     .clerkTalk = 81,
     .sound = dyeSound,
     .accidentPose = {335},
     .failurePose = playOnceWithVariants(445),
     .clerkAccidentPose = {365},
     .clerkFailurePose = {340},
     .questKind = 2},
    {.step = nail,
     .job = nailArtist,
     .furniture = furniture::nail,
     .customerTime = &Rule::motion_nail,
     .clerkTime = &Rule::motion_nail,
     .clerkLeavesAfterwards = true,
     .pose = {200},
     .clerkPose = {195},
     .complaintBalloon = Balloon::wantsNails,
     .customerTalk = 70,
     .clerkTalk = 65,
     .accidentPose = {475},
     .failurePose = playOnceWithVariants(480),
     .clerkAccidentPose = {370},
     .clerkFailurePose = {350},
     .questKind = 6,
     .resultPose = {225}},
    {.step = makeup,
     .job = makeupArtist,
     .furniture = furniture::makeup,
     .customerTime = &Rule::motion_makeup,
     .clerkTime = &Rule::motion_makeup,
     .clerkLeavesAfterwards = true,
     .pose = {155},
     .clerkPose = {140, 3},
     .complaintBalloon = Balloon::wantsMakeup,
     .customerTalk = 71,
     .clerkTalk = 66,
     .accidentPose = {465, 2},
     .failurePose = playOnceWithVariants(390),
     .clerkAccidentPose = {360},
     .clerkFailurePose = {340},
     .questKind = 5,
     .resultPose = {180}},
    {.step = massage,
     .job = therapist,
     .furniture = furniture::massage,
     .customerTime = &Rule::motion_massage,
     .clerkTime = &Rule::motion_massage,
     .clerkLeavesAfterwards = true,
     .pose = {600},
     .clerkPose = {705},
     .wrapSlot = 11,
     .complaintBalloon = Balloon::wantsMassage,
     .customerTalk = 87,
     .clerkTalk = 90,
     .accidentPose = {710},
     .failurePose = once(715),
     .clerkAccidentPose = {705},
     .clerkFailurePose = {345},
     .questKind = 7,
     .resultPose = {700},
     .paysForBodyCareStyle = true},
    {.step = tanning,
     .job = therapist,
     .furniture = furniture::tanning,
     .customerTime = &Rule::motion_tanningGuest,
     .clerkTime = &Rule::motion_tanning,
     .clerkLeavesEarly = true,
     .clerkLeavesAfterwards = true,
     .pose = {690},
     .clerkPose = {130},
     .complaintBalloon = Balloon::wantsTan,
     .customerTalk = 88,
     .accidentPose = {695},
     .failurePose = once(725),
     .questKind = 8,
     .resultPose = {720},
     .paysForBodyCareStyle = true},
    {.step = footcare,
     .job = therapist,
     .furniture = furniture::footcare,
     .customerTime = &Rule::motion_footcareGuest,
     .clerkTime = &Rule::motion_footcare,
     .clerkLeavesEarly = true,
     .pose = {765},
     .clerkPose = {795},
     .wrapSlot = 28,
     .complaintBalloon = Balloon::wantsFootcare,
     .customerTalk = 98,
     .accidentPose = {770},
     .failurePose = once(775),
     .questKind = 9,
     .resultPose = {780}},
    {.step = spa,
     .job = therapist,
     .furniture = furniture::spa,
     .customerTime = &Rule::motion_spaGuest,
     .clerkTime = &Rule::motion_spa,
     .clerkLeavesEarly = true,
     .pose = {745},
     .clerkPose = {785},
     .wrapSlot = 15,
     .takesOffTop = true,
     .complaintBalloon = Balloon::wantsSpa,
     .customerTalk = 89,
     .accidentPose = {750},
     .failurePose = once(760),
     .questKind = 10,
     .resultPose = {755}},
    {.step = henna,
     .job = therapist,
     .furniture = furniture::henna,
     .customerTime = &Rule::motion_henna,
     .clerkTime = &Rule::motion_henna,
     .pose = {820},
     .clerkPose = {805},
     .takesOffTop = true,
     .complaintBalloon = Balloon::wantsHenna,
     .customerTalk = 100,
     .accidentPose = {825},
     .failurePose = once(830),
     .clerkAccidentPose = {810},
     .clerkFailurePose = {815},
     .resultPose = {835}},
    {.step = shampoo,
     .job = hairStylist,
     .furniture = furniture::shampoo,
     .customerTime = &Rule::motion_shampoo,
     .clerkTime = &Rule::motion_shampoo,
     .pose = {60},
     .clerkPose = {70, 6},
     .customerTalk = 68,
     .clerkTalk = 63,
     .sound = waterSound,
     .accidentPose = {405, 2},
     .failurePose = playOnceWithVariants(415),
     .clerkAccidentPose = {70, 6},
     .clerkFailurePose = {345},
     .questKind = 1},
    {.step = dry,
     .job = hairStylist,
     .furniture = furniture::cut,
     .customerTime = &Rule::motion_dry,
     .clerkTime = &Rule::motion_dry,
     .clerkLeavesAfterwards = true,
     .pose = {120},
     .clerkPose = {255, 3},
     .customerTalk = 69,
     .clerkTalk = 64,
     .sound = dryerSound,
     .accidentPose = {335},
     .failurePose = playOnceWithVariants(455),
     .clerkAccidentPose = {425, 2},
     .clerkFailurePose = {340},
     .questKind = 4,
     .resultPose = {.animation = 270, .facesOtherWay = true}},
};

}  // namespace

std::span<const ServiceStep> services::all() { return serviceSteps; }

const ServiceStep* services::of(int step) {
  const auto* service = std::ranges::find(serviceSteps, step, &ServiceStep::step);
  return service == std::end(serviceSteps) ? nullptr : service;
}

std::span<const int> services::stepsFor(int licenceKind) {
  static constexpr int forCut[] = {cut, shampoo, dry};
  static constexpr int forPerm[] = {cut, perm, shampoo, dry};
  static constexpr int forDye[] = {dye, shampoo, dry};
  static constexpr int singleSteps[] = {nail, makeup, massage, tanning, footcare, spa, henna};
  switch (licenceKind) {
    case cut: return forCut;
    case perm: return forPerm;
    case dye: return forDye;
    default:  // all other services have only one step, whose number is also the licence's kind
      const auto* step = std::ranges::find(singleSteps, licenceKind);
      return {step, step == std::end(singleSteps) ? size_t{0} : 1};
  }
}

const Seat& services::seatOf(int furniture) {
  const auto* seat = std::ranges::find(seats, furniture, &Seat::furniture);
  return seat == std::end(seats) ? defaultSeat : *seat;
}
