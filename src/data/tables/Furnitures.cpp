#include "src/data/tables/Furnitures.h"

#include "src/data/ZupGameData.h"

namespace {

bool isListed(const FurnitureData& piece) { return piece.view == 0; }

/// The keys by which the decoration shop sorts its furniture.
std::pair<int, int> shopOrder(const FurnitureData* piece) { return {piece->firstSortKey, piece->SortNum}; }

}  // namespace

FurnituresManager::FurnituresManager() {
  initList("ShopItems.plist", {{"ObjectNum", &FurnitureData::ObjectNum},
                               {"ImgNum", &FurnitureData::ImgNum},
                               {"kind", &FurnitureData::kind},
                               {"Tile", &FurnitureData::Tile},
                               {"Level", &FurnitureData::Level},
                               {"Price_type", &FurnitureData::Price_type},
                               {"Price", &FurnitureData::Price},
                               {"Price_cash", &FurnitureData::Price_cash},
                               {"heart", &FurnitureData::heart},
                               {"Sell", &FurnitureData::Sell},
                               {"Capa", &FurnitureData::Capa},
                               {"Time", &FurnitureData::Time},
                               {"Award", &FurnitureData::Award},
                               {"learnXP", &FurnitureData::learnXP},
                               {"POP", &FurnitureData::POP},
                               {"Name", &FurnitureData::Name},
                               {"view", &FurnitureData::view},
                               {"SortNum", &FurnitureData::SortNum},
                               {"heartsort", &FurnitureData::heartsort},
                               {"frame", &FurnitureData::frame},
                               {"new", &FurnitureData::New},
                               {"Special_F", &FurnitureData::Special_F, TrueIf::isOne},
                               {"FrameTime", &FurnitureData::FrameTime},
                               {"DelayTime", &FurnitureData::DelayTime},
                               {"partition", &FurnitureData::partition},
                               {"sale_f", &FurnitureData::sale_f}});
  for (FurnitureData& piece : records_) piece.firstSortKey = piece.New == 1 ? player().getM_level() : piece.SortNum;
}

FurnituresManager::List FurnituresManager::getListByLevel(int level) const {
  return where([&](const FurnitureData& piece) {
    return isListed(piece) && piece.Level == level &&
           (piece.kind == furniture::cut || (piece.kind >= furniture::perm && piece.kind <= furniture::partition));
  });
}

FurnituresManager::List FurnituresManager::getListAllByLevel(int level) const {
  return where([&](const FurnitureData& piece) { return isListed(piece) && piece.Level == level; });
}

bool FurnituresManager::isOfTab(const FurnitureData& piece, int tab) {
  return tab == partitionTab ? piece.kind == furniture::floorDecoration && piece.partition == 1
                             : piece.kind == tab && piece.partition == 0;
}

FurnituresManager::List FurnituresManager::getListByKind(int tab, bool onlyNew, bool onlySpecial) const {
  List pieces = where([&](const FurnitureData& piece) {
    return isListed(piece) && piece.Price_type != Money::hearts && isOfTab(piece, tab) &&
           (!onlyNew || piece.New == 1) && (!onlySpecial || piece.Special_F);
  });
  std::ranges::stable_sort(pieces, {}, shopOrder);
  return pieces;
}

FurnituresManager::List FurnituresManager::getListByKind(int tab, Money money, bool onlyNew) const {
  const auto isSold = [&](const FurnitureData& piece) {
    if (!isOfTab(piece, tab)) return false;
    return money == Money::hearts || tab == partitionTab ? piece.heartsort != 0 : piece.Price_type == money;
  };
  List pieces = where(
      [&](const FurnitureData& piece) { return isListed(piece) && (!onlyNew || piece.New == 1) && isSold(piece); });
  if (money == Money::hearts) std::ranges::stable_sort(pieces, {}, &FurnitureData::heartsort);
  std::ranges::stable_sort(pieces, {}, shopOrder);
  return pieces;
}
