#pragma once

#include <string>

#include "tests/SampleShop.h"

/// A shop without a server, whose screens are opened to be looked at.
class ShowRoom {
 public:
  ShowRoom(const std::string& folder, const std::string& show);

  /// A player who has come that far, with his money, shop and staff.
  void be(int level);
  /// Lets everything come to rest and keeps a picture of it.
  void picture(const std::string& name, double seconds = 1);
  /// Closes whatever lies over the shop.
  void clear();

  Stage stage;
  SampleShop shop;

 private:
  const std::string file_;
};

/// A screen or two in the states that are worth a look: with much in them, with little, and with nothing. To define
/// it, outside any function, is enough:
///
///   const Show options("options", [](ShowRoom& room) {
///     room.be(12);
///     Screen::open(inFront::options);
///     room.picture("all");
///   });
class Show {
 public:
  Show(const char* name, void (*play)(ShowRoom& room));

  const char* name;
  void (*play)(ShowRoom& room);

  static const std::vector<const Show*>& all();
};
