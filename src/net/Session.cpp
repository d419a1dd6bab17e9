#include "src/net/Session.h"

Session& Session::current() {
  static auto& session = *new Session;
  return session;
}

void Session::startNew() {
  const int lastNumber = current().number;
  current() = {};
  current().number = lastNumber + 1;
}
