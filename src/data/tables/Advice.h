#pragma once

#include <string>

#include "src/data/Table.h"

/// The three hairstyles that the player can recommend to a person with a certain top. One suits the top well, one is
/// fair, and one looks bad.
struct StyleAdviceData {
  int index = -1;
  int type = -1;      // the top: a CharacItemsData::Type
  int good_key = -1;  // the three hairstyles: a CharacItemsData::Type each
  int notgood_key = -1;
  int bad_key = -1;
  std::string good;  // file names of the three icons
  std::string notgood;
  std::string bad;
};

class StyleAdviceManager : public Table<StyleAdviceData, StyleAdviceManager> {
 public:
  StyleAdviceManager();
  const StyleAdviceData* getItemByType(int top) const { return first(&StyleAdviceData::type, top); }
};

/// When a person speaks while the player recommends a hairstyle.
enum eADVICE_MENT_TYPE {
  anySpeech = -1,
  greetingSpeech,
  stylingSpeech,    // while the hair is being done
  goodStyleSpeech,  // the player has recommended the hairstyle that suits the person
  fairStyleSpeech,
  badStyleSpeech,
};

/// Something that the person says while the player recommends a hairstyle.
struct StyleAdviceMentData {
  int index = -1;
  int type = -1;   // an eADVICE_MENT_TYPE
  int gender = 2;  // of the person who says it: 0 for a woman, 1 for a man, 2 if the file doesn't say
  std::string ment;
};

class StyleAdviceMentManager : public Table<StyleAdviceMentData, StyleAdviceMentManager> {
 public:
  StyleAdviceMentManager();
  /// What people of this gender say. anySpeech returns everything, for both genders.
  List getListByKind(eADVICE_MENT_TYPE type, int gender) const;
};
