#include "src/world/furniture/FurnitureFunc.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/FurnitureRow.h"

std::optional<IntPoint> FurnitureFunc::getOccupiedTilePointByDirection() const {
  const Furniture& main = mainPiece();
  return FurnitureRow::of(getKind()).clerkTile(main.tile(), main.getDirection());
}

Furniture* FurnitureFunc::getOccupiedFurniture() const {
  const auto& main = static_cast<const FurnitureFunc&>(mainPiece());
  return CFurnitureMng::sharedMng()->getFurniture(main.marker_);
}

void FurnitureFunc::moveByTile(IntPoint target, bool moveLinked) {
  Furniture* marker = moveLinked ? getOccupiedFurniture() : nullptr;
  if (marker) marker->moveByTile(grid::carried(marker->tile(), tile(), target), false);
  Furniture::moveByTile(target, moveLinked);
}

void FurnitureFunc::rotateByDirectionValue() {
  Furniture::rotateByDirectionValue();
  Furniture* marker = getOccupiedFurniture();
  const auto beside = getOccupiedTilePointByDirection();
  if (marker && beside) marker->moveByTile(*beside, false);
}

bool CFurnitureMtrl::init() {
  if (PlayState::current().isInteriorMode) return true;  // new: the server gives it a key when the shop is saved
  const auto* record = CFurnitureMng::sharedMng()->getInfoFurnitureFunc(getKind(), tile());
  if (!record) return false;
  constexpr int goesBackAfter = 2 * 60 * 60;
  const auto [told, value, secondsLeft] = std::array{record->detail.at(0), record->detail.at(1), record->detail.at(2)};
  const bool hasArrived = secondsLeft < 0 && secondsLeft > -goesBackAfter;
  key_ = record->key;
  end_ = ZupUtility::getCurrentTimeSecond() + secondsLeft;
  setOrder(hasArrived ? int{orderFinished} : static_cast<int>(told), static_cast<int>(value));
  return true;
}

void CFurnitureMtrl::setOrder(int newState, int value) {
  state = static_cast<State>(newState);
  value_ = value;
}

bool CFurnitureStand::init() {
  if (PlayState::current().isInteriorMode) return true;
  const auto* record = CFurnitureMng::sharedMng()->getInfoFurnitureFunc(getKind(), tile());
  if (!record) return false;
  key_ = record->key;
  setTimeForDB(record->detail.at(0));
  return true;
}

int64_t CFurnitureStand::getTimeForDB() const {
  return std::max<int64_t>(end_ - ZupUtility::getCurrentTimeSecond(), 0);
}

void CFurnitureStand::setTimeForDB(int64_t secondsLeft) { end_ = ZupUtility::getCurrentTimeSecond() + secondsLeft; }

std::array<int, 3> CFurnitureStand::getFormattedLeftTime() const {
  const auto seconds = static_cast<int>(std::min<int64_t>(getTimeForDB(), 99 * 3600 + 3599));
  return {seconds / 3600, seconds / 60 % 60, seconds % 60};
}
