#pragma once

#include <string>

#include "src/features/licence/learning/GoodNews.h"
#include "src/ui/FadingPages.h"

/// What a level has brought into the shops: furniture and licences, each as its picture. The day's bonus may have
/// waited for it.
class CLevelUpNewItem : public GoodNews {
 public:
  static bool isAnything(int level);
  static void open(int level, const Then& then);

 private:
  CLevelUpNewItem(int level, const Then& then);
  void addShelf(const std::string& text, size_t count, const FadingPages::Make& make);

  float shelf_;  // the middle of the next one
};
