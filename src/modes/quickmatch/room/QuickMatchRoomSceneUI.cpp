#include "modes/quickmatch/room/QuickMatchRoomSceneUI.h"

#include "facts/quickmatch/QuickMatchManagerX.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(QuickMatchRoomSceneUI)

void QuickMatchRoomSceneUI::Init() {
    InitPanel(*uiAway, FieldType::Away);
    InitPanel(*uiHome, FieldType::Home);
    uiCompare->Init();
    uiCompare->onClickGameSetting = Bind(this, [this] { onClickGameSetting(); });
    uiCompare->onClickSides = Bind(this, [this] { onClickSides(); });
    uiCompare->onClickSendAway = Bind(this, [this] { onClickSendAway(); });
    uiCompare->onClickReady = Bind(this, [this] { onClickReady(); });
    uiCompare->onExpireReady = Bind(this, [this] { onExpireReady(); });
    uiCompare->onExpireStart = Bind(this, [this] { onExpireStart(); });
    uiCompare->uiCommonCompare->onChangeInning = Bind(this, [this](int playTypeTID) { onChangeInning(playTypeTID); });
}

void QuickMatchRoomSceneUI::InitPanel(QuickMatchRoomTeamUI& panel, FieldType field) {
    panel.Init();
    InitSide(*panel.uiCommonTeam, field);
    panel.uiCommonTeam->onChangePitcher = Bind(this, [this] { onChangePitcher(); });
    panel.onClickMatching = Bind(this, [this](bool stops) { onClickMatching(stops); });
    panel.onExpireMatchingTime = Bind(this, [this] { onExpireMatchingTime(); });
    panel.onClickInvite = Bind(this, [this] { onClickInvite(); });
}

void QuickMatchRoomSceneUI::Clear() {
    uiAway->Clear();
    uiHome->Clear();
    uiCompare->Clear();
}

void QuickMatchRoomSceneUI::Refresh() {
    auto& room = DataCenter::QuickMatchManagerX::Get();
    uiAway->Apply(room, room.awayTeam());
    uiHome->Apply(room, room.homeTeam());
    uiCompare->Refresh();
}
