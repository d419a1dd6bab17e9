#pragma once

#include <string>

#include "src/data/Table.h"

/// A kind of advice and the three answers a customer may give.
struct StyleAdviceData {
  int index = -1;
  int type = -1;
  int good_key = -1;
  int notgood_key = -1;
  int bad_key = -1;
  std::string good;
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

struct StyleAdviceMentData {
  int index = -1;
  int type = -1;
  int gender = 2;
  std::string ment;
};

class StyleAdviceMentManager : public Table<StyleAdviceMentData, StyleAdviceMentManager> {
 public:
  StyleAdviceMentManager();
  List getListByKind(eADVICE_MENT_TYPE type, int gender) const;
};
