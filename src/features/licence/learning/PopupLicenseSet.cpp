#include "src/features/licence/learning/PopupLicenseSet.h"

#include <array>

#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"
#include "src/ui/Screen.h"
#include "src/ui/icons.h"

namespace {

constexpr Color white{255, 255, 255};

struct PopupLook {
  const char* script;
  const char* title;
  Point prizePosition;  // where the picture of the set or of the furniture is
  float nameDistance;   // from the middle of that picture down to the name, in points
};
/// One row for each PopupLicenseSet::Kind
constexpr std::array<PopupLook, 3> looks{
    {{"UI_Resources/popup_magazine_open.xml", "새로운 매거진 오픈!!", {140, 169}, 95},
     {"UI_Resources/popup_S8.xml", "세트 보상 아이템을 획득하셨어요!", {140, 155}, 83},
     {"UI_Resources/popup_magazine_complete.xml", "매거진 완성! 특별한 보상을 받으세요!", {92, 169}, 95}}};

}  // namespace

void PopupLicenseSet::open(Kind kind, const LicenseSetData& set, const std::function<void()>& onClosed) {
  auto* popup = new PopupLicenseSet(kind, set.SetNum, onClosed);
  popup->showSet(set);
  if (kind == completed) popup->addReward(set);
  Screen::showPopup(popup, inFront::message);
}

void PopupLicenseSet::showReceivedFurniture(const FurnitureData& reward, const std::function<void()>& onClosed) {
  auto* popup = new PopupLicenseSet(rewardReceived, /*licenceSetId=*/0, onClosed);
  popup->addNamedPrize(icons::furniture(reward, {}, 1.25f), reward.Name, looks[rewardReceived].prizePosition);
  Screen::showPopup(popup, inFront::message);
}

PopupLicenseSet::PopupLicenseSet(Kind kind, int licenceSetId, const OnClosed& onClosed)
    : PrizePopup(onClosed), kind_(kind), licenceSetId_(licenceSetId) {
  playEffect(ZupSoundManager::itemReceived);
  load(looks[kind].script);
  addTitle(looks[kind].title);
  celebrate();
}

void PopupLicenseSet::createControl(const SpriteResource& element) {
  if (element.id == "btn_magazine") addButton(element.id, {this, &PopupLicenseSet::onSelectReward}, "보상받기");
  else PrizePopup::createControl(element);
}

void PopupLicenseSet::showSet(const LicenseSetData& set) {
  addNamedPrize(icons::licenceSet(set, {}, 0.7f), set.SetName, looks[kind_].prizePosition);
}

void PopupLicenseSet::addReward(const LicenseSetData& set) {
  constexpr Point rewardPosition{240, 169};
  if (const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(set.RewardFurniture))
    addNamedPrize(icons::furniture(*piece, {}), piece->Name, rewardPosition);
  else if (const LicenseData* licence = LicenseManager::getInstance()->getItemByID(set.Rwdlicense))
    addNamedPrize(icons::licence(*licence, {}, 1.25f), licence->Name, rewardPosition);
}

void PopupLicenseSet::addNamedPrize(Node* icon, const std::string& name, Point prizePosition) {
  addWithStampEffect(icon, prizePosition);
  addText(name, 11, white, prizePosition - Point{0, looks[kind_].nameDistance});
}

void PopupLicenseSet::onSelectReward() {
  close();
  Screen::openWithReturn(inFront::beautyMagazine, {/*rewardLicence=*/0, licenceSetId_});
}
