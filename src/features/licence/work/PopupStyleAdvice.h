#pragma once

#include <array>

#include "src/data/tables/Advice.h"
#include "src/ui/UIBase.h"

class CzupCharacter;

/// Somebody asks which hair suits him. The player may try three on him behind the curtain, and asks how he likes the
/// last: one of them is good, one fair, one bad. What he thinks of it he takes back into the shop. Until the player
/// has tried one, he may also put him off.
class PopupStyleAdvice : public UIBase {
 public:
  /// Null when he is gone. `person` is his slot.
  static PopupStyleAdvice* create(int person, int sex);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupStyleAdvice(int person, int sex);

  void addAnswer(const SpriteResource& element);
  void say(eADVICE_MENT_TYPE what);

  void onSelectAdvice(ZupSpriteTouch* button);
  void changeHair();
  void onBtn();
  void howStyling();
  void fillGauge();
  void showResult();
  void finish();

  const int person_, sex_;
  Ptr<CzupCharacter> doll_;
  const StyleAdviceData* advice_;      // null when the table knows none
  std::array<int, 3> order_{1, 2, 3};  // of the answers, as people::Advice
  int chosen_ = 0;
  bool isCurtainMoving_ = false;
  enum { choosing, revealing, done } step_ = choosing;

  std::array<Ptr<cUIButton>, 3> answers_;
  Ptr<Sprite> mark_;  // on the answer that counts
  Ptr<cUIButton> button_;
  Ptr<Sprite> curtain_;
  Ptr<Label> words_;
  Ptr<Node> waiting_;
  Ptr<Sprite> gauge_;
  Size wholeGauge_;
  int gaugeSteps_ = 0;
};
