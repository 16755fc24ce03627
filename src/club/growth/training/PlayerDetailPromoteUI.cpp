#include "club/growth/training/PlayerDetailPromoteUI.h"

#include "club/growth/training/PlayerDetailTraining_ExpUI.h"
#include "club/growth/upgrade/PlayerDetailTraining_TreeUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(PlayerDetailPromoteUI)

void PlayerDetailPromoteUI::Init() {
    auto forwardTo = [this](auto& action) { return Bind(this, [&action](const auto&... what) { action(what...); }); };
    uiExp->onClickExp = forwardTo(onExpUp);
    uiExp->onClickTraining = forwardTo(onTraining);
    uiExp->onClickUpgrade = forwardTo(onUpgrade);
    uiExp->onClickMove = forwardTo(onClickMove);
}

void PlayerDetailPromoteUI::Apply(const Shared<PlayerBase>& card) {
    pBase = card;
    UIUtil::SetActive(go_Empty, !card);
    uiTree->Apply(card);
    uiExp->Apply(card);
}

void PlayerDetailPromoteUI::HideMoveButton() { UIUtil::SetActive(go_Move, false); }

void PlayerDetailPromoteUI::OnClickMove() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickMove(MyClubSubSceneType::PromoteTraining);
}
