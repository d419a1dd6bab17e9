#include "src/data/tables/Furnitures.h"

#include "src/data/ZupGameData.h"

namespace {

bool isListed(const FurnitureData& piece) { return piece.hiddenFlag == 0; }

std::pair<int, int> shopOrder(const FurnitureData* piece) { return {piece->firstSortKey, piece->sortNumber}; }

}  // namespace

FurnituresManager::FurnituresManager() {
  initList("ShopItems.plist", {{"ObjectNum", &FurnitureData::ObjectNum},
                               {"ImgNum", &FurnitureData::imageNumber},
                               {"kind", &FurnitureData::kind},
                               {"Tile", &FurnitureData::tileCount},
                               {"Level", &FurnitureData::requiredLevel},
                               {"Price_type", &FurnitureData::currency},
                               {"Price", &FurnitureData::goldPrice},
                               {"Price_cash", &FurnitureData::cashPrice},
                               {"heart", &FurnitureData::heartPrice},
                               {"Sell", &FurnitureData::resaleGold},
                               {"Capa", &FurnitureData::productCapacity},
                               {"Time", &FurnitureData::Time},
                               {"Award", &FurnitureData::Award},
                               {"learnXP", &FurnitureData::purchaseExperience},
                               {"POP", &FurnitureData::POP},
                               {"Name", &FurnitureData::Name},
                               {"view", &FurnitureData::hiddenFlag},
                               {"SortNum", &FurnitureData::sortNumber},
                               {"heartsort", &FurnitureData::heartSortNumber},
                               {"frame", &FurnitureData::frame},
                               {"new", &FurnitureData::newFlag},
                               {"Special_F", &FurnitureData::isSpecial, TrueIf::isOne},
                               {"FrameTime", &FurnitureData::FrameTime},
                               {"DelayTime", &FurnitureData::pauseMilliseconds},
                               {"partition", &FurnitureData::partitionFlag},
                               {"sale_f", &FurnitureData::discountTens}});
  for (FurnitureData& piece : records_)
    piece.firstSortKey = piece.newFlag == 1 ? player().getM_level() : piece.sortNumber;
}

FurnituresManager::List FurnituresManager::getListByLevel(int level) const {
  // The kinds below `perm`, except `cut`, are doors, floors, walls and decoration.
  return where([&](const FurnitureData& piece) {
    return isListed(piece) && piece.requiredLevel == level &&
           (piece.kind == furniture::cut || (piece.kind >= furniture::perm && piece.kind <= furniture::partition));
  });
}

FurnituresManager::List FurnituresManager::getListAllByLevel(int level) const {
  return where([&](const FurnitureData& piece) { return isListed(piece) && piece.requiredLevel == level; });
}

bool FurnituresManager::isInTab(const FurnitureData& piece, int tab) {
  return tab == partitionTab ? piece.kind == furniture::floorDecoration && piece.partitionFlag == 1
                             : piece.kind == tab && piece.partitionFlag == 0;
}

FurnituresManager::List FurnituresManager::getListByKind(int tab, bool onlyNew, bool onlySpecial) const {
  List pieces = where([&](const FurnitureData& piece) {
    return isListed(piece) && piece.currency != Money::hearts && isInTab(piece, tab) &&
           (!onlyNew || piece.newFlag == 1) && (!onlySpecial || piece.isSpecial);
  });
  std::ranges::stable_sort(pieces, {}, shopOrder);
  return pieces;
}

FurnituresManager::List FurnituresManager::getListByKind(int tab, Money money, bool onlyNew) const {
  const auto isSold = [&](const FurnitureData& piece) {
    if (!isInTab(piece, tab)) return false;
    // A piece is sold for hearts if it has a heartSortNumber. The tab for partitions lists only such pieces, whatever
    // the currency is.
    return money == Money::hearts || tab == partitionTab ? piece.heartSortNumber != 0 : piece.currency == money;
  };
  List pieces = where([&](const FurnitureData& piece) {
    return isListed(piece) && (!onlyNew || piece.newFlag == 1) && isSold(piece);
  });
  std::ranges::stable_sort(pieces, {}, [&](const FurnitureData* piece) {
    return std::pair(shopOrder(piece), money == Money::hearts ? piece->heartSortNumber : 0);
  });
  return pieces;
}
