#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <iterator>
#include <limits>

#include "content/dolls/Body.h"
#include "engine/Files.h"
#include "src/app/paths.h"
#include "src/world/dolls/CtextureManager.h"
#include "src/world/people/Services.h"
#include "tests/Stage.h"

namespace {

/// Checks the animations of people that ./run uses.
class Movements : public testing::Test {
 protected:
  Movements() {
    const std::string folder = files::toDiskPath(PATH_ANDROID_RESOURCE_NOS) + "/Zupdata";
    std::filesystem::create_directories(folder);
    std::filesystem::copy(SAMPLE_RESOURCES "/patch_new/Zupdata", folder);
    tables.loadZupData();
  }

  Stage stage;
  CtextureManager& tables = *CtextureManager::sharedCtextureManager();
};

TEST_F(Movements, ServicePosesDifferFromStanding) {
  constexpr int standing = 545;
  const auto expectNotStanding = [&](const Pose& pose) {
    if (pose.animation == 0) return;
    for (int variant = 0; variant < pose.variantCount; ++variant)
      for (const int sex : {0, 1}) {
        const int number = pose.animation + variant * pose.variantDistance,
                  record = animationRecordIndex(number, sex);
        ASSERT_GT(tables.frameCount(record), 0) << number;
        EXPECT_NE(tables.layersOf(record, 0), tables.layersOf(animationRecordIndex(standing, sex), 0)) << number;
      }
  };
  for (int step = people::cut; step <= people::dry; ++step)
    if (const ServiceStep* service = services::of(step))
      for (const Pose& pose : {service->pose, service->clerkPose, service->accidentPose, service->failurePose,
                               service->clerkAccidentPose, service->clerkFailurePose, service->resultPose})
        expectNotStanding(pose);
  for (int kind = 0; kind <= furniture::henna; ++kind) {
    expectNotStanding(services::seatOf(kind).restPose);
    expectNotStanding(services::seatOf(kind).getUpPose);
  }
}

constexpr int bothSexes = 370;

// If the head jumps, a pose was written for another position, or a limb turns the wrong way.
TEST_F(Movements, HeadsDoNotJumpBetweenFrames) {
  constexpr float maxDistance = 9;  // pixels
  const auto headOf = [&](int animation, int frame) {
    const auto [first, end] = tables.layersOf(animation, frame);
    return *std::find_if(first, end, [](const auto& layer) { return layer.part == dolls::head; });
  };
  for (int animation = 0; animation < bothSexes; ++animation)
    for (int frame = 1; frame < tables.frameCount(animation); ++frame) {
      const auto before = headOf(animation, frame - 1), after = headOf(animation, frame);
      EXPECT_LT(std::hypot(after.x - before.x, after.y - before.y), maxDistance) << animation << ", frame " << frame;
    }
}

// The position of the feet decides where the shadow is drawn, and whether people have to hop down from their seat.
TEST_F(Movements, FeetAreOnTheTileOnlyWhileStanding) {
  const auto feetIn = [&](int number) { return tables.feetPosition(animationRecordIndex(number, people::woman)); };
  constexpr float tolerance = 25;  // pixels
  for (const int number : {0, 1, 2, 3, 4, 16, 305, 320, 540, 545, 550}) {
    const auto feet = feetIn(number);
    ASSERT_TRUE(feet) << number;
    EXPECT_LT(std::hypot(feet->x - 50, feet->y - 109), tolerance) << number;
  }
  for (int step = people::cut; step <= people::dry; ++step)
    if (const ServiceStep* service = services::of(step)) {
      EXPECT_FALSE(feetIn(service->pose.animation))
          << "people must sit or lie while they are served at step " << step;
      EXPECT_TRUE(!service->resultPose.animation || feetIn(service->resultPose.animation))
          << "people must stand when they show the result of step " << step;
    }
}

TEST_F(Movements, UseOnlyPartsAndFramesThatAreDrawn) {
  constexpr int prop = 1;
  for (int animation = 0; animation < bothSexes; ++animation) {
    ASSERT_GT(tables.frameCount(animation), 0) << animation;
    for (int frame = 0; frame < tables.frameCount(animation); ++frame) {
      const auto [first, end] = tables.layersOf(animation, frame);
      ASSERT_NE(first, end) << animation;
      for (const auto* layer = first; layer != end; ++layer) {
        const int part = layer->part;
        EXPECT_TRUE(part < dolls::firstProp || tables.getTextureInfoByKindType(part, prop)) << part;
        // Parts that follow another part have no cell of their own.
        const auto* cell =
            std::ranges::find(dolls::cells, part, [](const dolls::Cell& one) { return int{one.part}; });
        const int frames = cell == std::end(dolls::cells) ? std::numeric_limits<int>::max() : cell->frames;
        EXPECT_TRUE(layer->frame >= 1 && layer->frame <= frames) << animation << ": " << part;
      }
    }
  }
}

}  // namespace
