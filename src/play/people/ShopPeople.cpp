#include "src/play/people/ShopPeople.h"

#include <array>
#include <cstdlib>
#include <utility>

#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/play/balloons/Balloons.h"
#include "src/ui/PlayStage.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/PasserbyAction.h"
#include "src/world/people/mindTools.h"
#include "src/world/people/routes.h"

using namespace mind;

namespace {

// Outfits have numbers. There are 15 outfits of each sort, such as those for women who come as customers: 100 to 114.
constexpr int outfitsPerSort = 15;
int randomCustomerOutfit(int sex) { return (sex == man ? 130 : 100) + random(outfitsPerSort); }
int randomPasserByOutfit(int sex) { return (sex == man ? 230 : 200) + random(outfitsPerSort); }

/// Whether customers of this sex can be served in the shop that is shown.
bool canServe(int sex) {
  return isVisitingFriend() ? LicenseInven::getInstance()->HaveLicenseGender(sex)
                            : characterManager().Can_Use_ClerkHaveLicenseAndFur(sex);
}

/// The sex of the next customer: a woman in 70 % of all cases. If the shop can serve only one sex, it is that one.
int chooseCustomerSex() {
  const bool triesManFirst = random(1000) < 300;  // 30 %
  if (triesManFirst) return canServe(man) ? man : woman;
  return !canServe(woman) && canServe(man) ? man : woman;
}

}  // namespace

GCharacter* ShopPeople::addPlayer(int peopleType, IntPoint tile, int sex, int clothes, int job) {
  GCharacter* person = characterManager().addChar(peopleType, sex, clothes, job);
  if (person) showOnMap(*person, tile);
  return person;
}

void ShopPeople::showOnMap(GCharacter& person, IntPoint tile) {
  person.showPose(standing, /*isMirrored=*/false, /*variant=*/0);
  person.teleportTo(tile);
  if (Node* layer = PlayStage::objectLayer()) layer->addChild(person.m_zupCharacter);
}

void ShopPeople::deleteAllPlayer() { characterManager().deleteAllPlayer(); }

void ShopPeople::characterDelete() { characterManager().characterDelete(); }

void ShopPeople::addPlayerByTimer(float seconds) {
  secondsSinceLastCustomer_ += seconds;
  if (secondsSinceLastCustomer_ < static_cast<float>(player().getM_createClientTime())) return;
  secondsSinceLastCustomer_ = 0;
  addCustomer();
}

GCharacter* ShopPeople::addCustomer() {
  const int sex = chooseCustomerSex();
  return addPlayer(customer, GuestAction::streetTile, sex, randomCustomerOutfit(sex), noJob);
}

void ShopPeople::AddPasserByMove() {
  constexpr int streetEndCount = 4;  // the ends of the street are numbered from 1
  const int from = 1 + random(streetEndCount);
  const int to = 1 + (from + random(streetEndCount - 1)) % streetEndCount;  // any of the other ends
  const int sex = random(2) ? man : woman;
  GCharacter* walker = addPlayer(passerBy, routes::startTile(from), sex, randomPasserByOutfit(sex), noJob);
  if (!walker) return;
  walker->m_routeFrom = from;
  walker->m_routeTo = to;
}

void ShopPeople::AddPasserByStand() {
  // As many women as men, in random order
  std::array<int, routes::standingTileCount> sexes{woman, woman, woman, man, man, man};
  for (int i = routes::standingTileCount - 1; i > 0; --i) std::swap(sexes[i], sexes[random(i + 1)]);
  for (int i = 0; i < routes::standingTileCount; ++i) {
    GCharacter* person =
        addPlayer(passerBy, routes::standingTile(i), sexes[i], randomPasserByOutfit(sexes[i]), noJob);
    if (!person) return;
    // Each person begins to stand around after a random time. Otherwise all would move at the same moment.
    person->waitIndefinitely(PasserbyAction::standAround);
    person->setM_AIStartTime();
  }
}

void ShopPeople::checkShowNoticeNPC() {
  if (player().serverTime.empty()) return;  // the server's time has been requested; try again later
  player().setIsShowNoticeNPC(true);        // prevents further calls today
  const int today = std::atoi(player().getM_sYYMMDD().c_str());
  if (today < rules().noticeNPC_start || today > rules().noticeNPC_end) return;
  const int from = 1 + random(2);  // the man walks from end 1 of the street to end 2, or back
  GCharacter* walker = addPlayer(noticeNpc, routes::startTile(from), man, GCharacter::noticeCarrierOutfit, noJob);
  if (!walker) return;
  walker->m_routeFrom = from;
  walker->m_routeTo = 3 - from;
}

void ShopPeople::reorderObjectInShop() {
  Node* layer = PlayStage::objectLayer();
  if (!layer || !map().isFurniturePlaced()) return;
  const auto depth = [](const Node& node) {
    const GameObject* object = static_cast<const GameIsoSprite&>(node).getGameObject();
    return object ? object->drawingOrder() : 0;
  };
  layer->sortChildren([&](const Node& a, const Node& b) { return depth(a) < depth(b); });
}

void ShopPeople::scheduleStateBalloon() { timers::callEvery(/*seconds=*/2, {this, &ShopPeople::DeleteStateBalloon}); }

void ShopPeople::unscheduleStateBalloon() { timers::stop({this, &ShopPeople::DeleteStateBalloon}); }

/// Removes the balloons whose time is over.
void ShopPeople::DeleteStateBalloon() { Balloons::current().DeleteStateBalloon(); }
