#pragma once

#include <map>
#include <string>
#include <utility>

#include "src/app/ZupUtility.h"
#include "src/data/Price.h"
#include "src/data/Table.h"

/// Something that a clerk can wear, identified by its kind and type. The server has its own numbers for the kinds,
/// see ZupUtility::convertNumWithInput().
struct CharacItemsData {
  enum Kinds { face = 0, top = 1, bottom = 2, onePiece = 3, shoes = 4, hat = 5, hair = 6 };

  Price cost() const {
    if (goldPrice > 0) return {Money::gold, goldPrice};
    return cashPrice > 0 ? Price{Money::cash, cashPrice} : Price{};
  }
  /// Whether this row stands for wearing nothing of its kind, such as no hat.
  bool isTakeOffOption() const { return Type == 0; }

  int index = -1;
  std::string name;
  int Kind = -1;
  int requiredLevel = -1;
  int goldPrice = -1;  // -1 if it is only sold for cash
  int cashPrice = -1;
  int gender = 2;             // 0 for women, 1 for men, 2 if the file doesn't say
  int subType = -1;           // not used
  int Type = -1;              // the number of the piece within its kind
  int popularity = -1;        // the popularity that the shop gets when a clerk wears it
  int saleFlag = -1;          // 1 if the shop sells it
  std::string newPlayerFlag;  // "1" if a new player may choose it
  int sortNumber = -1;        // the order in the shop
};

/// Finds entries for pieces of clothing quickly, by the game's or by the server's number for their kind. If a piece
/// is added twice, the first entry stays.
template <class Entry>
class ClothesIndex {
 public:
  void add(const CharacItemsData& piece, Entry* entry) {
    byKind_.try_emplace({piece.Kind, piece.Type}, entry);
    byServerKind_.try_emplace({ZupUtility::convertNumWithInput(piece.Kind), piece.Type}, entry);
  }
  void clear() {
    byKind_.clear();
    byServerKind_.clear();
  }
  // Both return null if there is no entry for this piece.
  Entry* find(int kind, int type) const { return findIn(byKind_, kind, type); }
  Entry* findByServerKind(int serverKind, int type) const { return findIn(byServerKind_, serverKind, type); }

 private:
  using Entries = std::map<std::pair<int, int>, Entry*>;
  static Entry* findIn(const Entries& entries, int kind, int type) {
    const auto found = entries.find({kind, type});
    return found == entries.end() ? nullptr : found->second;
  }
  Entries byKind_, byServerKind_;
};

class CharacItemsManager : public Table<CharacItemsData, CharacItemsManager> {
 public:
  CharacItemsManager();
  const CharacItemsData* getItemByKindAndType(int kind, int type) const;
  /// Like getItemByKindAndType(), but with the server's number for the kind.
  const CharacItemsData* getItemByID(int serverKind, int type) const;
  /// The popularity that the shop gets when a clerk wears this piece of clothing.
  int getPopularTotalPoint(int kind, int type) const;
  /// The clothes of one kind that the player can choose from. New players choose their first clothes from a small
  /// selection, others from everything that is sold. If `kind` is -1, the result contains all clothes.
  List getListByKind(int kind, int gender) const;

 private:
  ClothesIndex<const CharacItemsData> index_;
};

/// People are drawn in layers, with a slot for each piece of clothing. Returns the slot for clothes of this kind.
/// Clothes with the same slot can't be worn together. The game never passes a `licence`: with some licences, hats
/// would have another slot (LicenseData::hatSubtype).
int convertNum(int kind, int licence = -1);
