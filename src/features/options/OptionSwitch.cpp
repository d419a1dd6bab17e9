#include "src/features/options/OptionSwitch.h"

#include "src/app/ZupUtility.h"
#include "src/app/paths.h"

namespace {

std::string picture(const std::string& name) { return "UI_Resources/Image_Sub_Option/Resources/" + name; }

}  // namespace

OptionSwitch::OptionSwitch(bool isOn)
    : cUIButton(picture("option_boxback")),
      knob_(new cZupSprite(ZupUtility::initTexture(picture("option_btn")))),
      state_(new Label("", fontFile, 12)) {
  addChild(knob_);
  addChild(state_);
  setOn(isOn);
}

void OptionSwitch::setOn(bool on) {
  isOn_ = on;
  setTexture(ZupUtility::initTexture(picture(on ? "option_boxon" : "option_boxback")));
  knob_->setPosition({on ? 99.f : 33.f, 13});
  state_->setText(on ? "ON" : "OFF");
  state_->setColor(on ? Color{213, 213, 213} : Color{81, 81, 81});
  state_->setPosition({on ? 34.f : 98.f, 13});
}
