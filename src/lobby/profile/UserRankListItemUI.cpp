/*
 * Fills a row of a ranking from a SetInfo and passes a click on with the account of that row.
 */
#include "lobby/profile/UserRankListItemUI.h"

#include "lobby/account/EmblemUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(UserRankListItemUI)

void UserRankListItemUI::Apply(int row, const SetInfo& info) {
    gameIndex = info.gameIndex;
    // The stripes follow the position in the list and not the rank.
    sprite_Bg->SetColorOption(row % 2 ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    UIUtil::SetText(label_Name, info.name);
    UIUtil::SetText(label_Value, info.value);
    UIUtil::SetImage(spriet_Emblem, Manage::Emblem::Utility::GetUserEmblem(info.emblemTID));
    SetRank(info.rank);
    SetReward(info.reward);
}

void UserRankListItemUI::SetRank(int rank) {
    bool hasMedal = rank <= 3;
    UIUtil::SetActive(sprite_Rank, hasMedal);
    UIUtil::SetActive(label_Rank, !hasMedal);
    UIUtil::SetText(label_Rank, ToText(rank));
    // The number is padded to three digits, so rank 2 takes MC_BADGE_002.
    if (hasMedal && rank > 0) UIUtil::SetImage(sprite_Rank, "MyClub", Format("MC_BADGE_{0:D3}", rank));
}

void UserRankListItemUI::SetReward(const ItemUnitEx& reward) {
    UIUtil::SetActive(uiReward, reward.isValid());
    // Without a valid item the widget is only hidden and keeps what it showed before.
    if (reward.isValid()) uiReward->Apply(reward, UnitItemUI::NameType::NAMELINEXCOUNT);
}

void UserRankListItemUI::OnClickLineup() {
    // A row without an account, with index 0, ignores clicks, and so does one that nobody listens
    // to.
    if (gameIndex > 0 && onClickLineup) onClickLineup(gameIndex);
}
