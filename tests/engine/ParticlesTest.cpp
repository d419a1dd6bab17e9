#include "engine/Particles.h"

#include <gtest/gtest.h>

#include "engine/Files.h"
#include "tests/Stage.h"

namespace {

TEST(Particles, DisappearEvenIfTheirFileHasInvalidNumbers) {
  const Stage stage;
  ASSERT_TRUE(Pixels(4, 4, {}).savePng(files::toDiskPath("/spark.png")));
  for (const std::string number : {"20", "1e30", "-5", "nan", "many"}) {
    SCOPED_TRACE(number);
    std::string list = "<plist><dict><key>image</key><string>spark.png</string>";
    for (const char* key : {"count", "seconds", "life", "speed", "gravity", "startSize", "endSize"})
      list.append("<key>").append(key).append("</key><real>").append(number).append("</real>");
    files::write("/list.plist", list + "</dict></plist>");
    const Ptr<Particles> particles = Particles::fromFile("/list.plist");
    ASSERT_TRUE(particles);
    stage.scene().addChild(particles);
    director::draw();
    for (int seconds = 0; seconds < 125; ++seconds) director::advance(1);
    EXPECT_FALSE(particles->parent());
  }
}

}  // namespace
