#pragma once

#include <string>

#include "tests/SampleShop.h"

/// A shop without a server, whose screens are opened to be looked at.
class ShowRoom {
 public:
  ShowRoom(const std::string& folder, const std::vector<int>& numbers);

  /// The levels, say, that are to be shown: the usual ones, unless others were asked for.
  std::vector<int> numbersOr(const std::vector<int>& usual) const;
  /// A player who has come that far, with his money, shop and staff.
  void be(int level);
  /// Somebody new is seen once his pictures have been read.
  void letPeopleAppear();
  /// Lets everything come to rest and keeps a picture of it.
  void picture(const std::string& name, double seconds = 1);
  /// For one that is put together.
  void keep(const Pixels& picture, const std::string& name) const;
  /// Closes whatever lies over the shop.
  void clear();

  Stage stage;
  SampleShop shop;

 private:
  const std::vector<int> numbers_;
  const std::string folder_;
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
  Show(const std::string& name, void (*play)(ShowRoom& room));

  const std::string name;
  void (*const play)(ShowRoom& room);
};
