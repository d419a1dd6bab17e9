#include "src/features/licence/learning/PopupLicense.h"

#include <array>

#include "src/app/Text.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/ui/Screen.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/GuideFace.h"
#include "src/ui/icons.h"

namespace {

constexpr char gradeScript[] = "UI_Resources/popup_license_midrange.xml";
constexpr char folder[] = "UI_Resources/Image_UI_License/";
constexpr int prizeSound = ZupSoundManager::itemReceived, gradeSound = 3, levelUpSound = ZupSoundManager::reward;

struct PopupLook {
  const char* script;
  int sound;
  const char* title;
  const char* medal;      // the picture behind the licence's icon
  Point licencePosition;  // where the licence's picture is
};
/// One row for each PopupLicense::Kind
constexpr std::array<PopupLook, 7> looks{{
    {"UI_Resources/popup_L3.xml", prizeSound, "라이선스를 획득하셨어요!", "medal0", {140, 155}},
    {gradeScript, gradeSound, "중급 라이선스 획득을 축하드려요!", "medal1", {140, 184}},
    {gradeScript, gradeSound, "상급 라이선스 획득을 축하드려요!", "medal2", {140, 184}},
    {gradeScript, gradeSound, "전설의 라이선스 획득을 축하드려요!", "medal3", {140, 184}},
    {"UI_Resources/popup_license_lvup.xml", levelUpSound, "라이선스 %d레벨 달성을 축하드려요!", "medal0", {140, 184}},
    {"UI_Resources/license_bonus_popup_big.xml", prizeSound, "라이선스 세트 완성 BONUS", "medal3", {232, 184}},
    {"UI_Resources/license_bonus_popup_small.xml", prizeSound, "라이선스 세트 완성 BONUS", nullptr, {}},
}};

int levelOf(const LicenseData& licence) {
  const InvenLicenseInfo* owned = LicenseInven::getInstance()->get(licence.LicenseNum);
  return owned ? owned->level : 1;
}

}  // namespace

void PopupLicense::open(Kind kind, const LicenseData* licence, const std::function<void()>& onClosed) {
  Screen::showPopup(new PopupLicense(kind, licence, onClosed), inFront::question);
}

PopupLicense::PopupLicense(Kind kind, const LicenseData* licence, const OnClosed& onClosed)
    : PrizePopup(onClosed), kind_(kind) {
  const PopupLook& look = looks[kind];
  playEffect(look.sound);
  load(look.script);
  std::string title = look.title;
  if (const size_t levelPosition = title.find("%d"); levelPosition != std::string::npos && licence)
    title.replace(levelPosition, 2, IntToStr(levelOf(*licence)));
  addTitle(title);
  if (kind != noBonus) celebrate();
  if (licence) showLicence(*licence);
  if (licence && kind >= middleGrade && kind <= legend) showEarnings(*licence);
  if (licence && kind == levelledUp) showLevel(*licence);
  if (kind >= bonus) showGuide();  // for `bonus` and `noBonus`
}

void PopupLicense::showLicence(const LicenseData& licence) {
  constexpr float nameDistance = 83;
  const PopupLook& look = looks[kind_];
  addPicture(look.medal, folder, look.licencePosition, 1);
  addWithStampEffect(icons::licence(licence, {}, 1.25f), look.licencePosition);
  addText(licence.Name, 12, {255, 255, 255}, look.licencePosition - Point{0, nameDistance});
}

void PopupLicense::showEarnings(const LicenseData& licence) {
  const auto showAmount = [this](const char* id, int amount) {
    constexpr Point textOffset{22, 11};
    addText(IntToStr(amount), 12, textColors::brown, getPositionControl(id) + textOffset, {0, 0.5f});
  };
  showAmount("bg_gold", licence.Price);
  showAmount("bg_exp", licence.EXP);
  showExperience(licence);
}

void PopupLicense::showLevel(const LicenseData& licence) {
  constexpr float starDistance = 25, y = 63;
  const int level = levelOf(licence), maxLevel = licence.IcMaxLicenseNum;
  for (int star = 1; star <= maxLevel; ++star) {
    const Point starPosition{92 + starDistance * (static_cast<float>(star) - static_cast<float>(maxLevel + 1) / 2),
                             y};
    addPicture(star < level ? "star" : "star_empty", folder, starPosition);
    if (star == level) addWithStampEffect(new cZupSprite(ZupUtility::initTexture("star", folder)), starPosition);
  }
  showExperience(licence);
}

/// Shows the experience that the player gets now, for the new licence or its new level. showEarnings() shows another
/// number: the experience for each customer.
void PopupLicense::showExperience(const LicenseData& licence) {
  Node* number = SpriteNumberFont::createNumberSprite(licence.fExp, SpriteNumberFont::gold, /*spacing=*/-0.8f,
                                                      SpriteNumberFont::leftAligned);
  if (!number) return;
  number->setPosition({213, 55});
  addChild(number, zAboveScript);
}

void PopupLicense::showGuide() {
  constexpr Color rust{124, 67, 11};
  addChild(new GuideFace(/*eyePosition=*/{77.5f, 164}, /*mouthPosition=*/{72.5f, 144}), /*z=*/100);
  if (kind_ == bonus) {
    addText("열심히 세트를 모으신 사장님께", 10, rust, {165, 67});
    addText("특별히 보너스 라이선스를 드려요!", 10, rust, {165, 52});
  } else {
    addText("오늘은 운이 없으시군요.", 12, textColors::caption, {221, 154});
    addText("세트를 완성하면 때때로", 10, rust, {160, 71});
    addText("보너스 라이선스를 얻을 수 있어요!", 10, rust, {160, 56});
  }
}
