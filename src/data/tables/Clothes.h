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

  /// The price in gold if there is one, otherwise the price in cash.
  Price cost() const {
    if (goldPrice > 0) return {Money::gold, goldPrice};
    return cashPrice > 0 ? Price{Money::cash, cashPrice} : Price{};
  }
  /// Whether this row stands for wearing nothing of its kind, such as no hat.
  bool isTakeOffOption() const { return Type == 0; }

  int index = -1;  // number of the row in the table, from 0
  std::string name;
  int Kind = -1;           // one of Kinds
  int requiredLevel = -1;  // the player's level from which it is sold
  int goldPrice = -1;      // -1 if it is only sold for cash
  int cashPrice = -1;
  int gender = 2;               // 0 for women, 1 for men
  int subType = -1;             // not used
  int Type = -1;                // the number of the piece within its kind
  int popularity = -1;          // the popularity that the shop gets when a clerk wears it
  int isSold = -1;              // 1 if the shop sells it
  std::string isForNewPlayers;  // "1" when a new player may choose it
  int sortNumber = -1;          // the order in the shop
};

/// Finds the entry for a piece of clothing by its type and its kind, which may be the game's number or the server's.
/// If there are several, the first one counts.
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
  // Null when there is none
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
  /// The popularity that a piece of clothing brings.
  int getPopularTotalPoint(int kind, int type) const;
  /// What the dressing shop offers of a kind: for a new player the clothes to begin with, later the clothes that are
  /// sold. `kind` -1 returns all clothes.
  List getListByKind(int kind, int gender) const;

 private:
  ClothesIndex<const CharacItemsData> index_;
};

/// A person is drawn as a doll: a picture with a slot for each piece of clothing. This function returns the slot for
/// clothes of this kind. Clothes with the same slot can't be worn together. The hats of some licences are pinned into
/// the hair and have a slot of their own.
int convertNum(int kind, int licence = -1);
