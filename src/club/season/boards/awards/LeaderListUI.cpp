#include "club/season/boards/awards/LeaderListUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/VersusImages.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonPlayerRankItemUI)
COMPONENT(LeaderListUI)

void LeagueSeasonPlayerRankItemUI::Apply(const MyClub::Season::Leader& leader) {
    UIUtil::SetText(text_Rank, "{0}", leader.ranking);
    UIUtil::SetText(text_Value, leader.value);
    unit_Player->Apply(leader.player);
    unit_Team->Apply(leader.teamTID);
    if (!leader.owner.empty()) unit_Team->SetTeamNameByUserName(leader.owner);
    go_MyPlayer->SetActive(leader.isOwn);
    if (image_Rank) ShowMedal(leader.ranking);
    if (leader.player) UIUtil::SetText(text_CardKind, Card::Utility::GetCardKindName(leader.player->cardKindTID()));
}

void LeagueSeasonPlayerRankItemUI::ShowMedal(int ranking) {
    const bool hasMedal = ranking >= 1 && ranking <= 3;
    UIUtil::SetActive(image_Rank, hasMedal);
    UIUtil::SetActive(text_Rank, !hasMedal);
    if (hasMedal) UIUtil::SetImage(image_Rank, MyClub::Utility::GetMyClubAtlas(), Format("MC_BADGE_{0:D3}", ranking));
}

void LeagueSeasonPlayerRankItemUI::SetLook(ColorUnit::State look) { sprite_Select->SetColorOption(look); }

void LeagueSeasonPlayerRankItemUI::OnClickItem() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onSelectItem();
}

void LeaderListUI::Apply(std::vector<MyClub::Season::Leader> newLeaders, int valueCaptionID) {
    leaders = std::move(newLeaders);
    UIUtil::SetText(text_ValueCaption, valueCaptionID);
    for (size_t row = 0; row < rankItems.size(); ++row) {
        rankItems[row]->SetActive(row < leaders.size());
        if (row >= leaders.size()) continue;
        rankItems[row]->Apply(leaders[row]);
        rankItems[row]->onSelectItem = Bind(this, [this, row] { OnPlayerChange(row); });
    }
    go_EmptyGroup->SetActive(leaders.empty());
    OnPlayerChange(0);
}

// By his row: cards of two clubs may have the same number.
void LeaderListUI::OnPlayerChange(size_t row) {
    for (size_t i = 0; i < rankItems.size(); ++i)
        rankItems[i]->SetLook(i == row ? chosenLook : ColorUnit::State::Custom0);
    unit_Card->Apply(row < leaders.size() ? leaders[row].player : nullptr);
}
