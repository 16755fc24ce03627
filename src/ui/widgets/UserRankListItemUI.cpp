/*
 * Fills one row of a ranking from a record: stripe, name, value, emblem, rank and reward. The
 * number of the game is kept from Apply, so that a click on the line-up can report it later.
 */
#include "ui/widgets/UserRankListItemUI.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/VersusImages.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

COMPONENT(UserRankListItemUI)

namespace {
void SetLabel(const Ref<UILabel>& label, std::string_view text, ColorUnit::State state) {
    UIUtil::SetText(label, text);
    // Normal leaves the label in the colour it has.
    if (label && state != ColorUnit::State::Normal) label->SetColorOption(state);
}
}  // namespace

void UserRankListItemUI::Apply(int row, const SetInfo& info) {
    gameIndex = info.gameIndex;
    SetActive(true);
    SetColor(row);
    SetLabel(label_Name, info.name, info.nameColorState);
    SetLabel(label_Value, info.value, info.valueColorState);
    UIUtil::SetImage(spriet_Emblem, Manage::Emblem::Utility::GetUserEmblem(info.emblemTID));
    SetRank(info.rank);
    SetReward(info.reward, info.rewardNameType);
}

void UserRankListItemUI::SetColor(int row) {
    // Rows 0 and 2 take Custom0, rows 1 and 3 Custom1; the lines go with the background.
    auto stripe = row % 2 ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0;
    sprite_Bg->SetColorOption(stripe);
    for (auto& line : sprite_Lines) line->SetColorOption(stripe);
}

void UserRankListItemUI::SetRank(int rank) {
    bool hasMedal = rank <= 3;
    UIUtil::SetActive(sprite_Rank, hasMedal);
    UIUtil::SetActive(label_Rank, !hasMedal);
    UIUtil::SetText(label_Rank, ToText(rank));
    // The number is padded to three digits, so rank 2 takes MC_BADGE_002; from rank 4 on the label
    // shows it instead.
    if (hasMedal && rank > 0)
        UIUtil::SetImage(sprite_Rank, MyClub::Utility::GetMyClubAtlas(), Format("MC_BADGE_{0:D3}", rank));
}

void UserRankListItemUI::SetReward(const ItemUnitEx& reward, UnitItemUI::NameType nameType) {
    // Without a valid reward the widget is hidden and keeps its former content unseen.
    UIUtil::SetActive(uiReward, reward.isValid());
    if (reward.isValid()) uiReward->Apply(reward, nameType);
}

void UserRankListItemUI::OnClickLineup() {
    // A gameIndex of 0 or less reports nothing.
    if (gameIndex > 0) onClickLineup(gameIndex);
}
