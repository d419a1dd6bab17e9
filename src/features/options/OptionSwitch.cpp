#include "src/features/options/OptionSwitch.h"

#include "src/app/ZupUtility.h"
#include "src/app/paths.h"

namespace {

std::string picturePath(const std::string& name) { return "UI_Resources/Image_Sub_Option/Resources/" + name; }

}  // namespace

OptionSwitch::OptionSwitch(bool isOn)
    : cUIButton(picturePath("option_boxback")),
      knob_(new cZupSprite(ZupUtility::initTexture(picturePath("option_btn")))),
      stateLabel_(new Label("", fontFile, 12)) {
  addChild(knob_);
  addChild(stateLabel_);
  setOn(isOn);
}

void OptionSwitch::setOn(bool isOn) {
  isOn_ = isOn;
  setTexture(ZupUtility::initTexture(picturePath(isOn ? "option_boxon" : "option_boxback")));
  knob_->setPosition({isOn ? 99.f : 33.f, 13});
  stateLabel_->setText(isOn ? "ON" : "OFF");
  stateLabel_->setColor(isOn ? Color{213, 213, 213} : Color{81, 81, 81});
  stateLabel_->setPosition({isOn ? 34.f : 98.f, 13});
}
