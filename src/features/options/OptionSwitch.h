#pragma once

#include "src/ui/cUIButton.h"

/// A switch that the player can turn on and off. The side of its knob and a text show the state.
class OptionSwitch : public cUIButton {
 public:
  explicit OptionSwitch(bool isOn);

  bool isOn() const { return isOn_; }
  void setOn(bool isOn);

 private:
  bool isOn_ = false;
  const Ptr<Sprite> knob_;
  const Ptr<Label> stateLabel_;
};
