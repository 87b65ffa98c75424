#include "framework/utilities/CallbackCache.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(CallbackCacheTest, EachWaitsForOneAnswer) {
    CallbackCache<int> prices;
    int sum = 0;
    const CallbackCache<int>::Callback add = [&](int price) {
        if (price < 0) throw InvalidOperation("no price");
        sum += price;
    };
    prices.AddCallback("hat", add);
    prices.AddCallback("hat", add);
    prices.AddCallback("hat", [&](int) { prices.AddCallback("hat", add); });
    EXPECT_THROW(prices.Call("hat", -1), InvalidOperation);
    EXPECT_TRUE(prices.Call("hat", 1));
    EXPECT_TRUE(prices.Call("hat", 10));
    EXPECT_FALSE(prices.Call("hat", 100));
    EXPECT_EQ(sum, 11);

    prices.AddCallback("hat", add);
    EXPECT_TRUE(prices.DoesCallersExist("hat"));
    prices.RemoveAll("hat");
    EXPECT_FALSE(prices.DoesCallersExist("hat"));
}
