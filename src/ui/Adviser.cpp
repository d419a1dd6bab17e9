#include "src/ui/Adviser.h"

#include "engine/Label.h"
#include "src/app/paths.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

Adviser::Adviser(Point lowerLeftCorner) {
  setPosition(lowerLeftCorner);
  auto* guide = new Portrait(Portrait::guide);
  guide->setScale(0.72f);
  addChild(guide);
  constexpr Point balloonPosition{206, 112}, textPosition{211, 113};
  uiutil::addPicture(*this, "says", "UI_Resources/Page/", balloonPosition);
  text_ = new Label("", fontFile, 11, {158, 0}, Label::Align::centre, textColors::brown);
  text_->setPosition(textPosition);
  addChild(text_);
  setVisible(false);
}

void Adviser::say(const std::string& text) {
  text_->setText(text);
  setVisible(!text.empty());
}
