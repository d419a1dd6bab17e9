#pragma once

#include <string>

#include "src/data/Table.h"

/// The three hairstyles that the player can recommend to a customer: a good, a fair and a bad one.
struct StyleAdviceData {
  int index = -1;     // number of the row in the table, from 0
  int type = -1;      // the top that the customer wears
  int good_key = -1;  // the hairstyles
  int notgood_key = -1;
  int bad_key = -1;
  std::string good;  // their icons
  std::string notgood;
  std::string bad;
};

class StyleAdviceManager : public Table<StyleAdviceData, StyleAdviceManager> {
 public:
  StyleAdviceManager();
  const StyleAdviceData* getItemByType(int type) const { return first(&StyleAdviceData::type, type); }
};

enum eADVICE_MENT_TYPE {
  ADVICE_MENT_ALL = -1,
  ADVICE_MENT_GREETING,
  ADVICE_MENT_STYLING,
  ADVICE_MENT_GOOD,
  ADVICE_MENT_NOTGOOD,
  ADVICE_MENT_BAD,
};

/// Something that the customer says while the player recommends a hairstyle.
struct StyleAdviceMentData {
  int index = -1;  // number of the row in the table, from 0
  int type = -1;   // an eADVICE_MENT_TYPE
  int gender = 2;
  std::string ment;
};

class StyleAdviceMentManager : public Table<StyleAdviceMentData, StyleAdviceMentManager> {
 public:
  StyleAdviceMentManager();
  List getListByKind(eADVICE_MENT_TYPE type, int gender) const;
};
