#pragma once

#include <string>

#include "tests/SampleShop.h"

/// A shop without a server, in which screens are opened to take pictures of them.
class ShowRoom {
 public:
  ShowRoom(const std::string& folder, const std::vector<int>& numbers);

  /// Returns the numbers from the command line, for example levels. If there are none, returns `usual`.
  std::vector<int> numbersOr(const std::vector<int>& usual) const;
  /// Gives the player that level, and the money, shop and staff that go with it.
  void be(int level);
  /// Plays some frames, because new people are only visible when their pictures are loaded.
  void letPeopleAppear();
  /// Waits `seconds`, so that animations come to an end, and saves a picture.
  void picture(const std::string& name, double seconds = 1);
  /// Saves a picture that was put together by the caller.
  void keep(const Pixels& picture, const std::string& name) const;
  /// Closes all screens and messages over the shop.
  void clear();

  Stage stage;
  SampleShop shop;

 private:
  const std::vector<int> numbers_;
  const std::string folder_;
};

/// Shows one or two screens with much, with little and with no content, and takes pictures of them. Define it as a
/// constant outside of any function. Nothing else is needed:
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
