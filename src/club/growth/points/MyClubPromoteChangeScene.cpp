#include "club/growth/points/MyClubPromoteChangeScene.h"

#include "account/UserInfo.h"
#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/points/MyClubPromoteChangeSceneUI.h"
#include "club/growth/points/MyClubPromoteTrainerUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/staff/TeamStaff.h"
#include "net/Request.h"
#include "protocol/SharedBlocks.h"
#include "protocol/packets/CardPackets.h"
#include "texts/Answers.h"
#include "texts/PointChange.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(PromoteChange, MyClubPromoteChangeScene)

namespace {
using Manage::Utility::GetMoneyText;
using Manage::Utility::GetStringFormat;
using TabType = MyClubPromoteChangeSceneUI::TabType;

// Of several, the first that he picked is named, as in the answer.
std::string AskForTrainingPoints(const PlayerBase& first, size_t others, int64_t least, int64_t most) {
    auto year = first.ToYearString(), from = GetMoneyText(least), to = GetMoneyText(most);
    auto* trainer = MyClubPromoteTrainerUI::Hired();
    if (!trainer)
        return others ? GetStringFormat(Texts::askToGiveUpSeveralForTraining, year, first.name(), others, from, to)
                      : GetStringFormat(Texts::askToGiveUpForTraining, year, first.name(), from, to);
    auto grade = MyClub::Utility::GetStaffGradeName(trainer->grade());
    return others ? GetStringFormat(Texts::askToGiveUpSeveralWithTrainer, year, first.name(), others, grade, from, to)
                  : GetStringFormat(Texts::askToGiveUpWithTrainer, year, first.name(), grade, from, to);
}

std::string AskForSkillPoints(const PlayerBase& first, size_t others, int64_t points) {
    return others
               ? GetStringFormat(Texts::askToGiveUpSeveralForSkills, first.ToYearString(), first.name(), others,
                                 GetMoneyText(points))
               : GetStringFormat(Texts::askToGiveUpForSkills, first.ToYearString(), first.name(), GetMoneyText(points));
}

template <class Answer, class Request>
void GiveUp(const Request& asked, const PlayerList& cards, MoneyType points, int ofOne, int ofMany) {
    Net::Ask<Answer>(asked, [=](auto& told) {
        GameMoney money;
        Net::GProtocol::OnRead_GAMEMONEY(told.gained, money);
        const int64_t gained = money.GetValue(points), now = UserInfo::Inst().accountMoney.GetValue(points);
        const auto year = cards.front()->ToYearString(), name = cards.front()->name();
        MessageBoxUI::Open(MsgType::Ok,
                           cards.size() == 1
                               ? GetStringFormat(ofOne, year, name, gained, now - gained, now)
                               : GetStringFormat(ofMany, year, name, cards.size() - 1, gained, now - gained, now));
    });
}
}  // namespace

void MyClubPromoteChangeScene::OnMade() {
    Follow(this, &MyClubPromoteChangeScene::Refresh, MyClubManager::cardsChanged);
    Follow(
        this, [this] { subSceneUI->OnGrown(); }, MyClubManager::cardsGrown);
    Follow(
        this, [this] { subSceneUI->Refresh_Point(); }, UserInfo::moneyChanged);
}

void MyClubPromoteChangeScene::Enter() {
    MyClubPromoteScene::Enter();
    MainTopUI::Active(Texts::titlePoints);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubPromoteChangeSceneUI>(MyClubSceneUI::UIType::PromoteChange);
    subSceneUI->curType = AppScene::SubTab() == +TabType::Sp ? TabType::Sp : TabType::Tp;
    subSceneUI->onChangePoint = Bind(this, &MyClubPromoteChangeScene::OnPointChange);
    Refresh();
}

void MyClubPromoteChangeScene::Refresh() {
    if (subSceneUI) subSceneUI->Apply();
}

void MyClubPromoteChangeScene::OnPointChange(int64_t least, int64_t most, const PlayerList& cards) {
    if (cards.empty()) return;
    bool isTP = subSceneUI->curType == TabType::Tp;
    LongList<int32_t> cardUIDs;
    for (auto& card : cards) cardUIDs.push_back(card->cardUID);
    auto giveUp = [=] {
        using namespace Net;
        if (isTP)
            GiveUp<A_MYCLUB_CARD_CHANGE_TRAINING>(R_MYCLUB_CARD_CHANGE_TRAINING{cardUIDs}, cards, MoneyType::MyClubTP,
                                                  Texts::leftForTrainingPoints, Texts::severalLeftForTrainingPoints);
        else
            GiveUp<A_MYCLUB_CARD_CHANGE_SKILLPOINT>(R_MYCLUB_CARD_CHANGE_SKILLPOINT{cardUIDs}, cards,
                                                    MoneyType::MyClubSP, Texts::leftForSkillPoints,
                                                    Texts::severalLeftForSkillPoints);
    };
    MessageBoxUI::Ask(isTP ? AskForTrainingPoints(*cards.front(), cards.size() - 1, least, most)
                           : AskForSkillPoints(*cards.front(), cards.size() - 1, least),
                      giveUp, Manage::Utility::GetString(isTP ? Texts::trainingPoints : Texts::skillPoints));
}
