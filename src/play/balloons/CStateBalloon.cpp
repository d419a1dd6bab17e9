#include "src/play/balloons/CStateBalloon.h"

#include <algorithm>
#include <iterator>

#include "engine/Actions.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "src/app/ZupMath.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Talk.h"
#include "src/ui/cZupSprite.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/Speech.h"

namespace {

constexpr Color textColor{134, 63, 81};
/// The usual place of a balloon, relative to the corner of the person's doll.
constexpr Point usualOffset{25, 60};

using Balloon = PersonBalloons::Balloon;

constexpr int firstKindWithText = 50, lastKindWithText = 199;

struct Picture {
  int kind;
  const char* name;
  Point position;                 // relative to the corner of the doll
  Point positionIfStays;          // replaces `position` if the balloon stays until it is removed
  bool makesRoomForName = false;  // hangs higher if the person's name is shown below it
  bool wiggles = false;
  int sound = 0;
};
constexpr int callSound = 12, answerSound = 15, thanksSound = 16, readySound = 42;
constexpr Picture pictures[] = {
    {Balloon::callsClerk, "talk_hey", {25, 60}, {25, 60}, false, false, callSound},
    {Balloon::saysYes, "talk_yes", {25, 60}, {25, 60}, true, false, answerSound},
    {Balloon::thanks, "talk_thax", {24, 55}, {24, 55}, false, false, thanksSound},
    {Balloon::isReady, "talk_ready", {25, 60}, {25, 60}, true, false, readySound},
    {Balloon::wantsAdvice, "ask1", {24, 55}, {24, 55}, false, true},
    {Balloon::isDisappointed, "ask1x", {12, 60}, {12, 60}},
    {Balloon::wantsMagazine, "ask2", {29, 55}, {24, 55}, false, true},
    {Balloon::gotNoMagazine, "ask2x", {12, 60}, {12, 60}},
    {Balloon::wantsCookie, "ask3", {29, 55}, {24, 55}, false, true},
    {Balloon::gotNoCookie, "ask3x", {12, 60}, {12, 60}},
    {Balloon::wantsCoffee, "ask4", {29, 55}, {25, 60}, false, true},
    {Balloon::gotNoCoffee, "ask4x", {12, 60}, {12, 60}},
    {Balloon::needsHelp, "ask5", {25, 60}, {25, 60}, false, true},
    {Balloon::dislikesAdvice, "askbad", {12, 60}, {12, 60}},
    {Balloon::likesAdvice, "askgood", {12, 60}, {12, 60}},
    {Balloon::acceptsAdvice, "asknon", {12, 60}, {12, 60}},
    {Balloon::carriesNotice, "cashback_bubble-hd", {29, 65}, {29, 65}},
};

/// What a person asks for or misses: a sign beside two lines of text.
struct Wish {
  int kind;
  const char* sign;
  Point position;
  float scale = 1;
};
constexpr Wish wishes[] = {
    {Balloon::wantsPerm, "npc_perm", {-6, 77}},
    {Balloon::wantsCut, "npc_cut", {-6, 77}},
    {Balloon::wantsNails, "npc_nail", {-6, 77}},
    {Balloon::wantsMakeup, "npc_makeup", {-6, 77}},
    {Balloon::wantsShampoo, "npc_sampoo", {-7, 78}},
    {Balloon::wantsHairChair, "npc_cut", {-5, 76}},
    {Balloon::foundNoClerk, "npc_npc", {-6, 77}},
    {Balloon::foundNoSeat, "npc_sofa", {-5, 77}},
    {Balloon::wantsMassage, "npc_massage", {-8, 77}, 0.8f},
    {Balloon::wantsTan, "npc_tanning", {-7, 77}, 0.8f},
    {Balloon::wantsSpa, "npc_spa", {-7, 77}, 0.8f},
    {Balloon::wantsFootcare, "npc_foot", {-7, 77}, 0.8f},
    {Balloon::wantsHenna, "npc_henna-hd", {-8, 77}, 0.8f},
};

template <class Row, size_t size>
const Row* findRow(const Row (&rows)[size], int kind) {
  const Row* row = std::ranges::find(rows, kind, &Row::kind);
  return row == std::end(rows) ? nullptr : row;
}

int randomBelow(int below) { return ZupMath::sharedMath()->randomWithMinMax(0, below); }

/// Chooses what a person says: the line with the number `wantedLine`, or a random one if there is no such line.
/// Returns null if the table has no lines of that kind.
const ServiceMentData* chooseLine(int kind, int sex, int wantedLine) {
  const auto lines = ServiceMentManager::getInstance()->getListByKind(kind - firstKindWithText, sex);
  if (lines.empty()) return nullptr;
  const int count = static_cast<int>(lines.size());
  return lines[static_cast<size_t>(wantedLine >= 0 && wantedLine < count ? wantedLine : randomBelow(count))];
}

/// Plays the line's sound with this probability, from 0 to 1.
void playVoice(const ServiceMentData& line, float probability) {
  if (line.sound > 0 && static_cast<float>(randomBelow(100)) < probability * 100) playEffect(line.sound);
}

/// Shakes the balloon again and again, to draw the player's attention.
Action* wiggle(bool isEndless) {
  using namespace actions;
  constexpr float secondsPerTurn = 0.1f;
  const auto turn = [](float degrees) { return rotateTo(secondsPerTurn, degrees); };
  Action* once = sequence({turn(-15), turn(13), turn(-11), scaleTo(secondsPerTurn, 1.3f), turn(-7), turn(5), turn(-3),
                           turn(1), turn(1), scaleTo(secondsPerTurn, 1), turn(0), delay(3 * secondsPerTurn)});
  constexpr int repetitions = 14;
  return isEndless ? actions::repeatForever(once) : repeat(once, repetitions);
}

}  // namespace

CStateBalloon::CStateBalloon(GCharacter& person, const PersonBalloons::Balloon& balloon)
    : person_(&person),
      staysUntilRemoved_(balloon.staysUntilRemoved || findRow(wishes, balloon.kind)),
      isSmallTalk_(isSmallTalk(balloon)) {
  if (balloon.kind < firstKindWithText) showPicture(balloon);
  else if (balloon.kind > lastKindWithText) showNeedForWork(balloon);
  else if (isSmallTalk_) showTalk(balloon);
  else showWish(balloon);
  timers::callEvery(timers::eachFrame, {this, &CStateBalloon::followPerson});
  followPerson();
}

bool CStateBalloon::isSmallTalk(const PersonBalloons::Balloon& balloon) {
  // What people say during the services (world/people/Services.cpp)
  constexpr int firstBeautyTalk = 62, lastBeautyTalk = 72, firstDyeTalk = 81, lastDyeTalk = 82;
  constexpr int firstBodyCareTalk = 87, lastBodyCareTalk = 92, footcareTalk = Balloon::hasNoJob, hennaTalk = 100;
  const auto within = [&](int first, int last) { return balloon.kind >= first && balloon.kind <= last; };
  // The numbers for talk during body care have a second meaning: a wish, or that a friend has no job for the player.
  // Balloons with the second meaning stay until they are removed, and talk doesn't.
  return balloon.kind == Balloon::thanks || within(Speech::aboutMagazine, Speech::whileIdle) ||
         within(firstBeautyTalk, lastBeautyTalk) || within(firstDyeTalk, lastDyeTalk) ||
         (!balloon.staysUntilRemoved &&
          (within(firstBodyCareTalk, lastBodyCareTalk) || balloon.kind == footcareTalk || balloon.kind == hennaTalk));
}

Rect CStateBalloon::talkArea(const GCharacter& person) {
  constexpr Size bubble{104, 47};
  const Point bubblePosition = person.m_zupCharacter->position() + usualOffset;
  return {bubblePosition.x - bubble.width / 2, bubblePosition.y, bubble.width, bubble.height};
}

bool CStateBalloon::belongsTo(const GCharacter& person) const { return person_.get() == &person; }

const GCharacter* CStateBalloon::person() const { return person_.get(); }

Rect CStateBalloon::usualArea() const {
  if (isEmpty() || !person_) return {};
  const Node& bubble = *children().front();  // its size and position don't change while it wiggles
  const Point bottomCentre = person_->m_zupCharacter->position() + bubble.position();
  return {bottomCentre.x - bubble.size().width / 2, bottomCentre.y, bubble.size().width, bubble.size().height};
}

void CStateBalloon::riseTo(float height) {
  constexpr float glidePerFrame = 1.5f;  // in points
  raisedPoints_ =
      raisedPoints_ ? std::clamp(height, *raisedPoints_ - glidePerFrame, *raisedPoints_ + glidePerFrame) : height;
  followPerson();
}

bool CStateBalloon::isLive() { return staysUntilRemoved_ || --checksLeft_ > 0; }

void CStateBalloon::followPerson() {
  if (person_) setPosition(person_->m_zupCharacter->position() + Point{0, raisedPoints_.value_or(0)});
  else removeFromParent();
}

void CStateBalloon::drawWithChildren(Canvas& canvas, const Transform& parentToWindow) {
  if (person_ && person_->m_zupCharacter->hasPictures()) Node::drawWithChildren(canvas, parentToWindow);
}

Sprite* CStateBalloon::addPicture(const std::string& picture, Point picturePosition, const char* folder) {
  Sprite* sprite = ZupUtility::makeZupSprite(picture, folder, picturePosition, {0.5f, 0});
  if (sprite) addChild(sprite);
  return sprite;
}

void CStateBalloon::addText(const std::string& text, Point textPosition, float size, bool isCentred) {
  auto* label =
      new Label(text, fontFile, size, {130, 30}, isCentred ? Label::Align::centre : Label::Align::left, textColor);
  label->setAnchor({0.5f, 0});
  label->setPosition(textPosition);
  addChild(label);
}

void CStateBalloon::showPicture(const PersonBalloons::Balloon& balloon) {
  const Picture* picture = findRow(pictures, balloon.kind);
  if (!picture) return;
  Point picturePosition = balloon.staysUntilRemoved ? picture->positionIfStays : picture->position;
  if (picture->makesRoomForName) picturePosition.y += static_cast<float>(balloon.extraHeight);
  // A customer in a tanning bed is drawn beside the bed's tile, so the balloon moves there, too. The number of the
  // animation is negative if the customer faces left.
  if (balloon.kind == Balloon::needsHelp && person_->m_waitService == people::tanning)
    picturePosition = picturePosition + Point{person_->m_zupCharacter->getAnimation() < 0 ? 23.f : -23.f, 20};
  Sprite* sprite = addPicture(picture->name, picturePosition);
  if (sprite && picture->wiggles) sprite->run(wiggle(balloon.staysUntilRemoved));
  if (picture->sound) playEffect(picture->sound);
}

void CStateBalloon::showWish(const PersonBalloons::Balloon& balloon) {
  if (balloon.kind == Balloon::offersJob || balloon.kind == Balloon::hasNoJob) {
    addPicture(balloon.kind == Balloon::offersJob ? "alba-balloon-hd" : "bubble_alba_end-hd", {25, 60},
               "UI_Resources/");
    return;
  }
  const Wish* wish = findRow(wishes, balloon.kind);
  if (!wish) return;
  addPicture("bubble_voice", {25, 60});
  if (Sprite* sign = addPicture(wish->sign, wish->position)) sign->setScale(wish->scale);
  const ServiceMentData* line = chooseLine(balloon.kind, person_->m_sex, balloon.line);
  if (!line) return;
  addText(line->ment0, {67, 76}, 6, false);
  addText(line->ment1, {67, 67}, 6, false);
  if (balloon.kind != Balloon::foundNoSeat) playVoice(*line, ZupRuleData::sharedData()->voice_chanceEnter);
}

void CStateBalloon::showTalk(const PersonBalloons::Balloon& balloon) {
  const auto rise = static_cast<float>(balloon.extraHeight);
  addPicture("bubble", usualOffset + Point{0, rise});
  // The table has separate lines for women and men, and each line also contains the reply to it. So a reply is found
  // among the lines for the sex of the person who spoke first, which is `balloon.sex`.
  const ServiceMentData* line =
      chooseLine(balloon.kind, balloon.line < 0 ? person_->m_sex : balloon.sex, balloon.line);
  if (!line) return;
  addText(balloon.isReply ? line->ment2 : line->ment0, {27, 80 + rise}, 8, true);
  addText(balloon.isReply ? line->ment3 : line->ment1, {27, 66 + rise}, 8, true);
  if (!balloon.isReply) playVoice(*line, ZupRuleData::sharedData()->voice_chance);
}

void CStateBalloon::showNeedForWork(const PersonBalloons::Balloon& balloon) {
  const auto frames = frames::split(ZupUtility::initTexture("work_none-hd", popupFolder), 4);
  if (!frames.front()) return;
  auto* sprite = new Sprite(frames.front());
  sprite->setAnchor({0.5f, 0});
  sprite->setPosition({25, 55 + static_cast<float>(balloon.extraHeight)});
  sprite->run(actions::repeatForever(actions::animate(frames, 0.8f)));
  addChild(sprite);
}
