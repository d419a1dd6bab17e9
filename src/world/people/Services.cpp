#include "src/world/people/Services.h"

#include <algorithm>
#include <iterator>

#include "src/data/ZupRuleData.h"
#include "src/world/people/PersonBalloons.h"

namespace {

using namespace people;
using Rule = ZupRuleData;
using Balloon = PersonBalloons::Balloon;

constexpr Pose onceOf(int animation, int apart = 5) {
  return {.animation = animation, .variants = 2, .apart = apart, .isOnce = true};
}

constexpr Seat seats[] = {
    {furniture::cut, 0, 0, {120}, once(125), 0},
    {furniture::perm, 0, 1, {575}, once(135), Balloon::wantsTrim},
    {furniture::sofa, 0, 0, {55}, once(330), 0},
    {furniture::makeup, 0, 1, {155}, once(190), Balloon::missesClerk},
    {furniture::nail, 1, 0, {200}, once(235), Balloon::missesClerk},
    {furniture::shampoo, 1, 1, {495}, once(100), Balloon::wantsTrim},
    {furniture::massage, 1, 1, {595}, once(100), Balloon::wantsMassage},
    {furniture::tanning, 0, 1, {740}, once(190), Balloon::wantsTan},
    {furniture::footcare, 0, 0, {765}, once(190), Balloon::wantsFootcare},
    {furniture::spa, 1, 1, {745}, once(190), Balloon::wantsSpa},
    {furniture::henna, 1, 1, {820}, once(830), Balloon::wantsHenna},
};
constexpr Seat nowhere{-1, 0, 0, {}, {}, 0};

constexpr Service rows[] = {
    {.step = cut,
     .job = hairStylist,
     .furniture = furniture::cut,
     .time = &Rule::motion_cut,
     .clerkTime = &Rule::motion_cut,
     .pose = {120},
     .clerkPose = {105, 3},
     .complaint = Balloon::wantsCut,
     .talk = 67,
     .clerkTalk = 62,
     .sound = 19,
     .accident = {335},
     .failure = onceOf(435),
     .clerkAccident = {355},
     .clerkFailure = {340},
     .questKind = 2},
    {.step = perm,
     .job = hairStylist,
     .furniture = furniture::perm,
     .time = &Rule::motion_permGuest,
     .clerkTime = &Rule::motion_perm,
     .clerkLeavesEarly = true,
     .clerkLeavesAfterwards = true,
     .pose = {575},
     .clerkPose = {130},
     .talk = 72,
     .sound = 20,
     .accident = {375, 2},
     .failure = onceOf(385, 15),
     .questKind = 3},
    {.step = dye,
     .job = hairStylist,
     .furniture = furniture::cut,
     .time = &Rule::motion_dye,
     .clerkTime = &Rule::motion_dye,
     .pose = {120},
     .clerkPose = {240, 3},
     .talk = 82,
     .clerkTalk = 81,
     .sound = 43,
     .accident = {335},
     .failure = onceOf(445),
     .clerkAccident = {365},
     .clerkFailure = {340},
     .questKind = 2},
    {.step = nail,
     .job = nailArtist,
     .furniture = furniture::nail,
     .time = &Rule::motion_nail,
     .clerkTime = &Rule::motion_nail,
     .clerkLeavesAfterwards = true,
     .pose = {200},
     .clerkPose = {195},
     .complaint = Balloon::wantsNails,
     .talk = 70,
     .clerkTalk = 65,
     .accident = {475},
     .failure = onceOf(480),
     .clerkAccident = {370},
     .clerkFailure = {350},
     .questKind = 6,
     .showOff = {225},
     .styleSet = 3},
    {.step = makeup,
     .job = makeupArtist,
     .furniture = furniture::makeup,
     .time = &Rule::motion_makeup,
     .clerkTime = &Rule::motion_makeup,
     .clerkLeavesAfterwards = true,
     .pose = {155},
     .clerkPose = {140, 3},
     .complaint = Balloon::wantsMakeup,
     .talk = 71,
     .clerkTalk = 66,
     .accident = {465, 2},
     .failure = onceOf(390),
     .clerkAccident = {360},
     .clerkFailure = {340},
     .questKind = 5,
     .showOff = {180},
     .styleSet = 2},
    {.step = massage,
     .job = therapist,
     .furniture = furniture::massage,
     .time = &Rule::motion_massage,
     .clerkTime = &Rule::motion_massage,
     .clerkLeavesAfterwards = true,
     .pose = {600},
     .clerkPose = {705},
     .wrap = 11,
     .complaint = Balloon::wantsMassage,
     .talk = 87,
     .clerkTalk = 90,
     .accident = {710},
     .failure = once(715),
     .clerkAccident = {705},
     .clerkFailure = {345},
     .questKind = 7,
     .showOff = {700},
     .styleSet = Service::bodyCare},
    {.step = tanning,
     .job = therapist,
     .furniture = furniture::tanning,
     .time = &Rule::motion_tanningGuest,
     .clerkTime = &Rule::motion_tanning,
     .clerkLeavesEarly = true,
     .clerkLeavesAfterwards = true,
     .pose = {690},
     .clerkPose = {130},
     .complaint = Balloon::wantsTan,
     .talk = 88,
     .accident = {695},
     .failure = once(725),
     .questKind = 8,
     .showOff = {720},
     .styleSet = Service::bodyCare},
    {.step = footcare,
     .job = therapist,
     .furniture = furniture::footcare,
     .time = &Rule::motion_footcareGuest,
     .clerkTime = &Rule::motion_footcare,
     .clerkLeavesEarly = true,
     .pose = {765},
     .clerkPose = {795},
     .wrap = 28,
     .complaint = Balloon::wantsFootcare,
     .talk = 98,
     .accident = {770},
     .failure = once(775),
     .questKind = 9,
     .showOff = {780}},
    {.step = spa,
     .job = therapist,
     .furniture = furniture::spa,
     .time = &Rule::motion_spaGuest,
     .clerkTime = &Rule::motion_spa,
     .clerkLeavesEarly = true,
     .pose = {745},
     .clerkPose = {785},
     .wrap = 15,
     .baresBack = true,
     .complaint = Balloon::wantsSpa,
     .talk = 89,
     .accident = {750},
     .failure = once(760),
     .questKind = 10,
     .showOff = {755}},
    {.step = henna,
     .job = therapist,
     .furniture = furniture::henna,
     .time = &Rule::motion_henna,
     .clerkTime = &Rule::motion_henna,
     .pose = {820},
     .clerkPose = {805},
     .baresBack = true,
     .complaint = Balloon::wantsHenna,
     .talk = 100,
     .accident = {825},
     .failure = once(830),
     .clerkAccident = {810},
     .clerkFailure = {815},
     .showOff = {835}},
    {.step = shampoo,
     .job = hairStylist,
     .furniture = furniture::shampoo,
     .time = &Rule::motion_shampoo,
     .clerkTime = &Rule::motion_shampoo,
     .pose = {60},
     .clerkPose = {70, 6},
     .talk = 68,
     .clerkTalk = 63,
     .sound = 21,
     .accident = {405, 2},
     .failure = onceOf(415),
     .clerkAccident = {70, 6},
     .clerkFailure = {345},
     .questKind = 1},
    {.step = dry,
     .job = hairStylist,
     .furniture = furniture::cut,
     .time = &Rule::motion_dry,
     .clerkTime = &Rule::motion_dry,
     .clerkLeavesAfterwards = true,
     .pose = {120},
     .clerkPose = {255, 3},
     .talk = 69,
     .clerkTalk = 64,
     .sound = 38,
     .accident = {335},
     .failure = onceOf(455),
     .clerkAccident = {425, 2},
     .clerkFailure = {340},
     .questKind = 4,
     .showOff = {.animation = 270, .isTurnedRound = true}},
};

}  // namespace

std::span<const Service> services::all() { return rows; }

const Service* services::of(int step) {
  const auto* service = std::ranges::find(rows, step, &Service::step);
  return service == std::end(rows) ? nullptr : service;
}

std::span<const int> services::stepsFor(int licenceKind) {
  static constexpr int forCut[] = {cut, shampoo, dry};
  static constexpr int forPerm[] = {cut, perm, shampoo, dry};
  static constexpr int forDye[] = {dye, shampoo, dry};
  static constexpr int alone[] = {nail, makeup, massage, tanning, footcare, spa, henna};
  switch (licenceKind) {
    case cut: return forCut;
    case perm: return forPerm;
    case dye: return forDye;
    default:
      const auto* step = std::ranges::find(alone, licenceKind);
      return {step, step == std::end(alone) ? size_t{0} : 1};
  }
}

const Seat& services::seatOf(int furniture) {
  const auto* seat = std::ranges::find(seats, furniture, &Seat::furniture);
  return seat == std::end(seats) ? nowhere : *seat;
}
