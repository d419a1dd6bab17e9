#include "src/data/Account.h"

Account& Account::current() {
  static auto& account = *new Account;  // never destroyed, so it can be used until the program ends
  return account;
}
