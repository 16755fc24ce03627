#include "modes/today/pick/players/Today1PickRecommndUI.h"

#include "cardviews/card/PlayerCard.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/PickTexts.h"
#include "modes/today/pick/players/Today1PickPlayerDetailUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/controls/BarGraph.h"

COMPONENT(Today1PickRecommndItemUI)
COMPONENT(Today1PickRecommndUI)

void Today1PickRecommndItemUI::Init() {
    uiCard->onClickCard.Set(Bind(this, [this](const Shared<PlayerBase>&) { onSelectPlayer(playerTID); }));
    uiCard->onLongPress.Set(
        Bind(this, [this](const Shared<PlayerBase>&) { Today1PickPlayerDetailUI::Open(playerTID); }));
}

void Today1PickRecommndItemUI::Apply(const Today::PickPlayerData& player) {
    constexpr float all = 100;
    const float rate = DataCenter::Inst::todayMgr->pick.PickRate(player);
    playerTID = player.playerTID;
    uiCard->SetPlayer(player.cardTID);
    Today::Pick::SetPoints(txt_point, player.point);
    graph->SetValue(0, all, rate);
    graph->SetString(Today::Pick::RateText(rate));
    SetSelect(false);
}

void Today1PickRecommndItemUI::SetSelect(bool isSelected) {
    uiCard->SetSelected(isSelected);
    graph->SetColor(isSelected ? ColorSetter::State::Custom0 : ColorSetter::State::Custom1);
}

void Today1PickRecommndUI::Init() {
    for (auto& item : items) {
        item->Init();
        item->onSelectPlayer = Bind(this, &Today1PickRecommndUI::OnSelectPlayer);
    }
}

void Today1PickRecommndUI::Apply() {
    auto& players = DataCenter::Inst::todayMgr->common.recommendList;
    for (size_t i = 0; i < items.size(); ++i) {
        items[i]->SetActive(i < players.size());
        if (i < players.size()) items[i]->Apply(players[i]);
    }
    Select(0);
}

// A second tap takes it back.
void Today1PickRecommndUI::OnSelectPlayer(int playerTID) {
    const bool isSelected = playerTID != selectPlayerTID;
    AppSound::PlayUISound(isSelected ? UIEffectSound::Select : UIEffectSound::UnSelect);
    Select(isSelected ? playerTID : 0);
}

void Today1PickRecommndUI::Select(int playerTID) {
    selectPlayerTID = playerTID;
    for (auto& item : items) item->SetSelect(playerTID && item->playerTID == playerTID);
    UIUtil::SetButtonEnabled(button_choice, playerTID > 0);
}

void Today1PickRecommndUI::OnClickChoice() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onChoicePlayer(selectPlayerTID);
}
