/*
 * Covers two ways of keeping callbacks. RefreshUI is one static registry that calls what was added
 * under a key, in the order of adding, and can narrow the call to one owner. UIRefresh is an
 * object of its own that stores actions under one number and runs them by another.
 */
#include "foundation/app/RefreshUI.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "ui/UIRefresh.h"

using testing::ElementsAre;

struct RefreshUITest : testing::Test {
    // The registry is static and the callbacks refer to locals of a test, so none may be left for
    // the next test.
    ~RefreshUITest() override { RefreshUI::Clear(); }
};

TEST_F(RefreshUITest, CallsWhoeverRegisteredForTheKey) {
    std::vector<std::string> calls;
    auto add = [&](const char* name, RefreshKey key, int uid) {
        RefreshUI::Add([&calls, name] { calls.push_back(name); }, key, uid);
    };
    RefreshUI::Refresh(RefreshKey::ChallengePoint);
    add("a", RefreshKey::ChallengePoint, 1);
    add("b", RefreshKey::ChallengePoint, 2);
    add("c", RefreshKey::ChallengePoint, 2);
    add("other", RefreshKey::UserInfo, 2);
    // An empty function may be registered too, and the refresh below passes over it.
    RefreshUI::Add({}, RefreshKey::ChallengePoint);
    RefreshUI::Refresh(RefreshKey::ChallengePoint);
    EXPECT_THAT(calls, ElementsAre("a", "b", "c"));
    calls.clear();
    RefreshUI::Refresh(RefreshKey::ChallengePoint, 2);
    EXPECT_THAT(calls, ElementsAre("b")) << "the first one of that owner";
    // Removes just the first entry of owner 2, which is b. The next call for that owner then finds
    // c, and the list still holds the b from before.
    RefreshUI::Remove(RefreshKey::ChallengePoint, 2);
    RefreshUI::Refresh(RefreshKey::ChallengePoint, 2);
    EXPECT_THAT(calls, ElementsAre("b", "c"));
}

TEST_F(RefreshUITest, ACallbackMayAddMoreOrRemoveAll) {
    int late = 0;
    RefreshUI::Add(
        [&] {
            // Traced: this callback adds a third one, the second makes late 1, and the third still
            // runs in the same pass, makes it 2 and removes all under the key. The next refresh
            // finds nothing to call.
            RefreshUI::Add([&] { ++late, RefreshUI::Remove(RefreshKey::ChallengePoint); }, RefreshKey::ChallengePoint);
        },
        RefreshKey::ChallengePoint);
    RefreshUI::Add([&] { ++late; }, RefreshKey::ChallengePoint);
    RefreshUI::Refresh(RefreshKey::ChallengePoint);
    EXPECT_EQ(late, 2);
    RefreshUI::Refresh(RefreshKey::ChallengePoint);
    EXPECT_EQ(late, 2);
}

TEST(UIRefresh, KeepsActionsByKeyAndCallsThemByType) {
    UIRefresh refresh;
    int often = 0, once = 0;
    EXPECT_FALSE(refresh.Register(1, nullptr));
    // Stored under 9 but of type 5: Action(9) runs nothing, each Action(5) runs it, and Remove(9)
    // takes it away.
    refresh.Register(9, std::make_shared<UIAction>(5, [&] { ++often; }));
    refresh.Register(5, std::make_shared<UIAction>(
                            5, [&] { ++once; }, true));
    refresh.Action(9);
    refresh.Action(5);
    refresh.Action(5);
    EXPECT_EQ(often, 2);
    EXPECT_EQ(once, 1);
    refresh.Remove(9);
    refresh.Action(5);
    EXPECT_EQ(often, 2);
}
