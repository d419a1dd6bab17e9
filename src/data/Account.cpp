#include "src/data/Account.h"

Account& Account::current() {
  static auto& account = *new Account;
  return account;
}
