#include "modes/today/pick/players/Today1PickPlayerSearchUI.h"

#include <array>

#include "cards/tables/PlayerTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/PickTexts.h"
#include "modes/today/pick/players/Today1PickPlayerDetailUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Utf.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "texts/AuctionBoxes.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/UnitFluidScrollUI.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(Today1PickPlayerSearchItemUI)
COMPONENT(Today1PickPlayerSearchUI)

// As the keys stand. Of the pitchers only those who begin can be picked.
static constexpr auto pickedPositions = [] {
    using enum PlayerPosition;
    return std::array{SP, C, FB, SB, TB, SS, LF, CF, RF, DH};
}();

void Today1PickPlayerSearchItemUI::Apply(int index, const Today::PickPlayerData& player, const PlayerData& card) {
    playerTID = player.playerTID;
    UIUtil::SetText(txt_name, card.name);
    UIUtil::SetText(txt_position, Manage::Utility::GetRoleString(card.mainposition));
    teamUI->Apply(card.teamTID);
    Today::Pick::SetPoints(txt_potin, player.point);
    UIUtil::SetText(txt_rate, Today::Pick::RateText(DataCenter::Inst::todayMgr->pick.PickRate(player)));
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
}

void Today1PickPlayerSearchItemUI::SetSelect(bool isSelected) { UIUtil::SetActive(goSelect, isSelected); }

void Today1PickPlayerSearchItemUI::OnClickDetail() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Today1PickPlayerDetailUI::Open(playerTID);
}

void Today1PickPlayerSearchUI::Init() {
    for (size_t key = 0; key < positionItemUI.size(); ++key) {
        positionItemUI[key]->SetName(Manage::Utility::GetPositionNameENG(pickedPositions[key]));
        positionItemUI[key]->onChosen = Bind(this, [this, key] { OnClickPosition(key); });
    }
    OfferTeams();
}

void Today1PickPlayerSearchUI::OfferTeams() {
    std::vector<UnitFluidScrollUI::DetailItem> teams{{AppString::GetString(Texts::all), allTeams}};
    for (auto& team : TeamListTBL::GetDataByYear(TodayModeDefineTBL::GetData(TodayModeDefine::ONEPICK_SEARCH_YEAR)))
        teams.push_back({Manage::Utility::GetTeamNameFromTeamTID(team.teamTID, false, false), team.teamTID});
    teamDetailListUI->Apply(
        {.headTitle = AppString::GetString(Texts::wordClub),
         .lstDetailItem = std::move(teams),
         .onChanged = Bind(this, [this](const Ref<UnitFluidScrollItemUI>& row) { selectedTeamTID = row->value(); })});
}

void Today1PickPlayerSearchUI::Reset() {
    input_name->SetText("");
    teamDetailListUI->Reset();
    selectedTeamTID = allTeams;
    roles.clear();
    ShowPositions();
    found.clear();
    uiScroll->RemoveAll();
    UIUtil::SetActive(noneResult, false);
    UIUtil::SetActive(go_Hint, true);
    Select(0);
}

void Today1PickPlayerSearchUI::OnClickPosition(size_t key) {
    const bool isNew = roles.insert(pickedPositions[key]).second;
    if (!isNew) roles.erase(pickedPositions[key]);
    AppSound::PlayUISound(isNew ? UIEffectSound::Select : UIEffectSound::UnSelect);
    ShowPositions();
}

void Today1PickPlayerSearchUI::ShowPositions() {
    for (size_t key = 0; key < positionItemUI.size(); ++key)
        positionItemUI[key]->Set(roles.contains(pickedPositions[key]));
}

// What isn't asked for fits everybody. A part of a name is enough; capitals and accents don't matter.
bool Today1PickPlayerSearchUI::FindPlayer(const PlayerData& card) const {
    return Utf::Fold(card.name).find(Utf::Fold(input_name->GetText())) != std::string::npos &&
           (roles.empty() || roles.contains(card.mainposition)) &&
           (selectedTeamTID == allTeams || selectedTeamTID == card.teamTID);
}

void Today1PickPlayerSearchUI::OnClickSearch() {
    const size_t most = size_t(TodayModeDefineTBL::GetData(TodayModeDefine::ONEPICK_SEARCH_LIST_MAX));
    AppSound::PlayUISound(UIEffectSound::Select);
    found.clear();
    uiScroll->RemoveAll();
    for (auto& [cardTID, player] : DataCenter::Inst::todayMgr->common.dicLastDay) {
        if (found.size() == most) break;
        auto card = PlayerTBL::GetData(cardTID);
        if (!card || !FindPlayer(*card)) continue;
        auto& row = found.emplace_back(uiScroll->AddItem<Today1PickPlayerSearchItemUI>());
        row->Apply(int(found.size()), player, *card);
        row->onSelect = Bind(this, [this](int playerTID) {
            AppSound::PlayUISound(UIEffectSound::Select);
            Select(playerTID);
        });
    }
    uiScroll->ResetPosition();
    UIUtil::SetActive(go_Hint, false);
    UIUtil::SetActive(noneResult, found.empty());
    Select(0);
}

void Today1PickPlayerSearchUI::Select(int playerTID) {
    selectPlayerTID = playerTID;
    for (auto& row : found) row->SetSelect(row->playerTID == playerTID);
    UIUtil::SetButtonEnabled(button_select, playerTID > 0);
}

void Today1PickPlayerSearchUI::OnClickReset() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Reset();
}

void Today1PickPlayerSearchUI::OnClickChoice() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onChoicePlayer(selectPlayerTID);
}
