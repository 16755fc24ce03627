#include "modes/championship/custom/room/ChampionshipCustomEndResultBoxUI.h"

#include "account/UserInfo.h"
#include "facts/championship/ChampionshipUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ChampionshipCustomEndResultBoxUI::PlaceUI)
COMPONENT(ChampionshipCustomEndResultBoxUI)
POPUP(ChampionshipCustomEndResultBoxUI, 128, Popup::Page, 920,
      UIResc("Championship", "Custom/ChampionshipCustomEndResultBoxUI"))

namespace {
Championship::User TheUser() {
    const auto& account = UserInfo::Inst().account;
    Championship::User user;
    user.accountName = account.accountName;
    user.accountExp = account.accountExp;
    return user;
}
}  // namespace

void ChampionshipCustomEndResultBoxUI::Open(const Championship::TournamentReward& result, Action<> onClose) {
    auto box = MainUI::Open<ChampionshipCustomEndResultBoxUI>(UI::ChampionshipCustomEndResultBoxUI);
    if (!box) return onClose();
    box->onClose = std::move(onClose);
    box->Apply(result);
}

void ChampionshipCustomEndResultBoxUI::Apply(const Championship::TournamentReward& result) {
    UIUtil::SetActive(text_RoomNumber, result.roomNo > 0);
    UIUtil::SetText(text_RoomNumber, Texts::numberOfCup, result.roomNo);
    UIUtil::SetText(text_RoomTitle, result.roomName);
    UIUtil::SetText(text_MyRound, Championship::Utility::GetRankName(Championship::RankType(result.userRanking),
                                                                     result.isDivision()));
    const bool hasWon = result.userRanking == +Championship::RankType::Winner;
    for (auto& glory : {go_Light, go_Trophy, go_Confetti}) UIUtil::SetActive(glory, hasWon);
    UIUtil::SetActive(go_Medal, !hasWon);
    own->Apply(TheUser(), result.userReward);
    UIUtil::SetActive(go_NonReward, !result.userReward.isValid());
    winner->Apply(result.winner, result.winnerReward);
    second->Apply(result.second, result.secondReward);
}

void ChampionshipCustomEndResultBoxUI::PlaceUI::Apply(const Championship::User& user, const ItemUnitEx& reward) {
    UIUtil::SetText(text_UserName, Texts::levelAndName, user.accountLV(), user.accountName);
    UIUtil::SetActive(go_Reward, reward.isValid());
    if (reward.isValid()) unit_Reward->Apply(reward, UnitItemUI::NameType::xCOUNT);
}

void ChampionshipCustomEndResultBoxUI::Closed() {
    SetActive(false);
    onClose.Take()();
}
