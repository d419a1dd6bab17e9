#pragma once

#include "src/ui/cUIButton.h"

/// Something that is on or off, with a knob that slides to the side and says which.
class OptionSwitch : public cUIButton {
 public:
  explicit OptionSwitch(bool isOn);

  bool isOn() const { return isOn_; }
  void turn(bool on);

 private:
  bool isOn_ = false;
  const Ptr<Sprite> knob_;
  const Ptr<Label> state_;
};
