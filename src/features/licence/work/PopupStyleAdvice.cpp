#include "src/features/licence/work/PopupStyleAdvice.h"

#include <algorithm>

#include "engine/Actions.h"
#include "engine/Chance.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Screen.h"
#include "src/ui/cUIButton.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"
#include "src/world/people/GCharacterManager.h"

using people::goodAdvice, people::badAdvice;

namespace {

const Screen advice({.state = inFront::styleAdvice, .open = [](const Screen::Arguments& to) {
                       Screen::popUp(PopupStyleAdvice::create(to[0], to[1]), inFront::message);
                     }});

constexpr char folder[] = "UI_Resources/";
enum Movement { wondering = 590, fair = 615, delighted = 620, beingStyled = 625, crying = 630 };
enum Sound { hairChanges = ZupSoundManager::click, curtainMoves = 187, drumRoll = 195 };

constexpr int overPanel = 1, overDoll = 2, overCurtain = 3, overAll = 430;
constexpr Point stage{105, 116}, curtain{105, 140}, overHead{105, 152};
constexpr int curtainFrames = 5;

struct Answer {
  int StyleAdviceData::*hair;
  std::string StyleAdviceData::*icon;
  eADVICE_MENT_TYPE reply;
  Movement movement;
  int sound;
  const char* film;
  int frames;
  Point at;
};
/// Returns the row for a people::Advice.
const Answer& answerOf(int advice) {
  static const std::array<Answer, 3> answers{
      {{&StyleAdviceData::good_key, &StyleAdviceData::good, ADVICE_MENT_GOOD, delighted, 194, "good", 10, stage},
       {&StyleAdviceData::notgood_key, &StyleAdviceData::notgood, ADVICE_MENT_NOTGOOD, fair, 186, "good", 10, stage},
       {&StyleAdviceData::bad_key, &StyleAdviceData::bad, ADVICE_MENT_BAD, crying, 24, "bad", 4, overHead}}};
  return answers[static_cast<size_t>(std::clamp<int>(advice, goodAdvice, badAdvice) - 1)];
}

const StyleAdviceData* adviceFor(int top) {
  constexpr int anyOther = 218;
  const auto& table = *StyleAdviceManager::getInstance();
  const StyleAdviceData* row = table.getItemByType(top);
  return row ? row : table.getItemByType(anyOther);
}

std::vector<Frame> film(const char* name, int frames) {
  return frames::cut(ZupUtility::initTexture(name, folder), frames);
}

}  // namespace

PopupStyleAdvice* PopupStyleAdvice::create(int person, int sex) {
  return GCharacterManager::sharedManager()->getM_character(person) ? new PopupStyleAdvice(person, sex) : nullptr;
}

PopupStyleAdvice::PopupStyleAdvice(int person, int sex)
    : person_(person),
      sex_(sex),
      doll_(GCharacterManager::sharedManager()->copyCharacterWithIndex(person)),
      advice_(adviceFor(doll_->getClothesInfo()[CzupCharacter::chest])) {
  for (size_t i = order_.size() - 1; i > 0; --i) std::swap(order_[i], order_[chance::next() % (i + 1)]);
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/styleadvice.xml");

  doll_->setScale(2);
  doll_->setPosition(stage - Point{50, 62});  // its position is the lower left corner
  doll_->setAnimation(wondering);
  addChild(doll_, overPanel);
  curtain_ = new Sprite(film("curtain", curtainFrames).front());
  curtain_->setPosition(curtain);
  addChild(curtain_, overDoll);

  auto* bubble = addPicture("styleadvice_bubble", folder, {stage.x, 214}, overCurtain);
  words_ = new Label("", fontFile, 10, {156, 34}, fonts::Align::centre, ink::brown);
  words_->setPosition({bubble->size().width / 2, bubble->size().height / 2 + 4});
  bubble->addChild(words_);
  say(ADVICE_MENT_GREETING);
}

void PopupStyleAdvice::createControl(const SpriteResource& element) {
  if (element.id.starts_with("answer_")) addAnswer(element);
  else if (element.id == "btn_popup")
    button_ = addButton(element.id, {this, &PopupStyleAdvice::onBtn}, advice_ ? "다음에" : "확인", 12, ink::brown);
}

void PopupStyleAdvice::addAnswer(const SpriteResource& element) {
  const auto place = static_cast<size_t>(element.id.back() - '1');
  if (!advice_ || place >= answers_.size()) return;
  cUIButton* button = addButton(element.id, {this, &PopupStyleAdvice::onSelectAdvice});
  if (!button) return;
  answers_[place] = button;
  button->addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_License",
                                         .file = "Icon_" + advice_->*answerOf(order_[place]).icon,
                                         .position = {button->size().width / 2, button->size().height / 2},
                                         .scale = 0.8f}));
}

void PopupStyleAdvice::say(eADVICE_MENT_TYPE what) {
  const auto known = StyleAdviceMentManager::getInstance()->getListByKind(what, sex_);
  words_->setText(known.empty() ? "" : known[chance::next() % known.size()]->ment);
}

// Closes the curtain, changes the hair behind it, and opens it again. This takes about a second.

void PopupStyleAdvice::onSelectAdvice(ZupSpriteTouch* button) {
  if (step_ != choosing || isCurtainMoving_) return;
  const auto place = std::ranges::find(answers_, button, [](const auto& answer) { return answer.get(); });
  chosen_ = order_[static_cast<size_t>(place - answers_.begin())];
  if (mark_) mark_->removeFromParent();
  button_->setLableString("어때요?");
  mark_ = uiutil::addPicture(*button, "styleadvice_chosen", folder,
                             {button->size().width / 2, button->size().height / 2});
  isCurtainMoving_ = true;
  playEffect(curtainMoves);
  doll_->setAnimation(wondering);

  const auto closing = film("curtain", curtainFrames);
  auto frames = closing;
  frames.insert(frames.end(), closing.rbegin(), closing.rend());
  curtain_->run(actions::animate(frames, 0.1f));
  run(actions::sequence({actions::delay(0.5f), actions::call([this](Node&) { changeHair(); }), actions::delay(0.5f),
                         actions::call([this](Node&) { doll_->setAnimation(beingStyled); }), actions::delay(0.2f),
                         actions::call([this](Node&) {
                           isCurtainMoving_ = false;
                           say(ADVICE_MENT_STYLING);
                         })}));
}

void PopupStyleAdvice::changeHair() {
  playEffect(hairChanges);
  doll_->ItemRemoveWithKind(CzupCharacter::hair);
  doll_->removeClothesWithKind(CzupCharacter::hair);
  doll_->setClothesWithSubParts(CzupCharacter::hair, advice_->*answerOf(chosen_).hair);
}

void PopupStyleAdvice::onBtn() {
  if (step_ == done || !chosen_) finish();
  else if (step_ == choosing) howStyling();
}

void PopupStyleAdvice::howStyling() {
  step_ = revealing;
  playEffect(drumRoll);
  const Point middle{size().width / 2, size().height / 2};
  auto* panel = addPicture("styleadvice_pop", folder, middle, overAll);
  waiting_ = panel;
  panel->setScale(0.4f);
  panel->run(actions::sequence({actions::scaleBy(0.2f, 3), actions::scaleBy(0.2f, 0.84f)}));
  const Point centre{panel->size().width / 2, panel->size().height / 2};
  uiutil::addPicture(*panel, "titleP_styling", folder, centre + Point{0, 58});
  Sprite* busy = playFrames(film("styling", 5), 0.1f);
  busy->setPosition(centre + Point{0, 6});
  panel->addChild(busy);
  const auto* back = uiutil::addPicture(*panel, "styleadvice_gageback", folder, centre - Point{0, 52});
  gauge_ =
      uiutil::addPicture(*panel, "styleadvice_gage", folder, back->position() - Point{back->size().width / 2, 0});
  gauge_->setAnchor({0, 0.5f});
  wholeGauge_ = gauge_->size();
  gauge_->setTextureRect({});
  timers::every(0.1f, {this, &PopupStyleAdvice::fillGauge});
}

void PopupStyleAdvice::fillGauge() {
  constexpr int full = 15;
  const float share = static_cast<float>(++gaugeSteps_) / full;
  gauge_->setTextureRect({0, 0, wholeGauge_.width * share, wholeGauge_.height});
  if (gaugeSteps_ < full) return;
  timers::stop({this, &PopupStyleAdvice::fillGauge});
  removeChild(waiting_);
  showResult();
}

void PopupStyleAdvice::showResult() {
  const Answer& answer = answerOf(chosen_);
  step_ = done;
  button_->setLableString("확인");
  doll_->setAnimation(answer.movement);
  playEffect(answer.sound);
  Sprite* mood = playFrames(film(answer.film, answer.frames), 0.1f);
  mood->setPosition(answer.at);
  addChild(mood, overDoll);
  say(answer.reply);
}

/// Closes the pop-up and tells the person in the shop the result, which is 0 if the player hasn't tried any answer.
void PopupStyleAdvice::finish() {
  popups::close(this);
  if (GCharacter* person = GCharacterManager::sharedManager()->getM_character(person_))
    person->ChangeState_ADVICE_DONE(chosen_);
}
