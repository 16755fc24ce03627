/*
 * Times the friends box from template to first frame, and its removal, with a full friend list.
 * The tables have to be loaded before the list is filled, because its length comes from one of
 * them.
 */
#include <benchmark/benchmark.h>

#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "lobby/friends/box/FriendBoxUI.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Screen.h"
#include "ui/MainUI.h"

OTHER_POPUPS(FriendBoxUI)

// From its template to its first frame, with as many friends as one can have.
static void OpenFriendBox(benchmark::State& state) {
    Clock::DriveByFrames(Clock::UtcNow());
    AppString::Initialize();
    AppData::Initialize();
    // Emblems go round from 1 to 10: friend 12 gets 1 + 12 % 10 = 3.
    for (int id = 1; id <= FriendDefineTBL::GetData(FriendDefineData::ListMax); ++id)
        FriendsManager::Inst().friendList.Add({{.accountInfo = {id, "Somebody", 100 * id}, .emblemTID = 1 + id % 10}});
    for (auto _ : state) {
        FriendBoxUI::Open();
        FriendBoxUI::Active();
        Stage::Frame(0);
        Screen::Update();
        MainUI::RemoveUI(UI::FriendBoxUI);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK(OpenFriendBox)->Unit(benchmark::kMillisecond);
