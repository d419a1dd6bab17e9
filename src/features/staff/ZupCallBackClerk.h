#pragma once

#include "src/net/Reply.h"

/// Replies about who works in the shop that is shown.
namespace ZupCallBackClerk {

void processForClerkList(const Reply& clerks);
void callBackClerkList(const Reply& reply);

}  // namespace ZupCallBackClerk

/// Replies about the clerks' clothes.
namespace ZupCallBackClerkDressShop {

void callBackBeautyClerkDressList(const Reply& reply);
void callBackBeautyClerkDressBuy(const Reply& reply);

}  // namespace ZupCallBackClerkDressShop

/// Replies about hiring clerks and giving them other jobs.
namespace ZupCallBackEmployees {

void callBackEmployees(const Reply& reply);
void callBackClerkJobChange(const Reply& reply);

}  // namespace ZupCallBackEmployees
