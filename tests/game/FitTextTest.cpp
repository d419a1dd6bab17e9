#include <gtest/gtest.h>

#include "engine/Label.h"
#include "src/app/paths.h"
#include "src/ui/uiutil.h"
#include "tests/Stage.h"

namespace {

TEST(FitText, FitsLongNamesIntoTheWidthAndKeepsThemReadable) {
  Stage stage;
  constexpr float fontSize = 10, width = 60, smallestReadable = 7;
  struct Case {
    std::string name, begin, end;
  };
  for (const Case& c :
       {Case{"미용실", "미용실", "미용실"}, Case{"미\n용%s", "미 용%s", "미 용%s"}, Case{"", "", ""},
        Case{"세상에서제일예쁜헤어샵원장님", "세상에서제일", "…"}, Case{"😀" + std::string(100'000, 'w'), "😀w", "w…"},
        Case{"9,223,372,036,854,775,807", "9,", ",807"}}) {
    const Ptr<Label> label = new Label(c.name, fontFile, fontSize);
    uiutil::fitText(label, width);
    EXPECT_TRUE(label->text().starts_with(c.begin) && label->text().ends_with(c.end)) << label->text();
    EXPECT_LE(label->size().width * label->scaleX(), width + 0.1f);
    const bool isNumber = c.end == ",807";
    EXPECT_TRUE(isNumber || fontSize * label->scaleX() > smallestReadable - 0.5f) << label->text();
  }
}

}  // namespace
