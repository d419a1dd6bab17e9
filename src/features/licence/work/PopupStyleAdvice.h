#pragma once

#include <array>

#include "src/data/tables/Advice.h"
#include "src/ui/UIBase.h"

class CzupCharacter;

/// A customer or passer-by asks the player which hair style to choose. One answer is good, one fair and one bad. A
/// tap on an answer tries the style on the person, behind a curtain. The button below the answers ends the choice:
/// the person says what the last style looks like, and later reacts to it in the shop. Before the first try, this
/// button closes the pop-up without any advice.
class PopupStyleAdvice : public UIBase {
 public:
  /// `personSlot` is a slot in GCharacterManager, and `sex` a people::Sex. Returns null if the person has left.
  static PopupStyleAdvice* create(int personSlot, int sex);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupStyleAdvice(int personSlot, int sex);

  void addAnswer(const SpriteResource& element);
  void showSpeech(eADVICE_MENT_TYPE kind);

  void onSelectAdvice(ZupSpriteTouch* button);
  void changeHair();
  /// Called when the player taps the button below the answers.
  void onBtn();
  /// Lets the person think about the new hair for a moment, while a gauge fills.
  void howStyling();
  void fillGauge();
  void showResult();
  void finish();

  const int personSlot_, sex_;
  Ptr<CzupCharacter> doll_;                  // a copy of the person, who tries the hair styles in this pop-up
  const StyleAdviceData* adviceRow_;         // null if the table has no answers
  std::array<int, 3> answerOrder_{1, 2, 3};  // the people::Advice behind each answer button
  int chosenAdvice_ = 0;                     // a people::Advice, or 0 before the first try
  bool isCurtainMoving_ = false;
  enum { choosing, revealing, done } step_ = choosing;

  std::array<Ptr<cUIButton>, 3> answerButtons_;
  Ptr<Sprite> chosenMark_;  // on the answer that was tried last
  Ptr<cUIButton> mainButton_;
  Ptr<Sprite> curtain_;
  Ptr<Label> speech_;
  Ptr<Node> progressPanel_;
  Ptr<Sprite> gauge_;
  Size fullGaugeSize_;
  int gaugeSteps_ = 0;
};
