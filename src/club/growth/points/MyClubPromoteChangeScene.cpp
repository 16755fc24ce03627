#include "club/growth/points/MyClubPromoteChangeScene.h"

#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/points/MyClubPromoteChangeSceneUI.h"
#include "club/growth/points/MyClubPromoteTrainerUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/club/staff/TeamStaff.h"
#include "foundation/app/RefreshUI.h"
#include "protocol/club/Cards.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(PromoteChange, MyClubPromoteChangeScene)

namespace {
using Manage::Utility::GetMoneyText;
using Manage::Utility::GetStringFormat;
using TabType = MyClubPromoteChangeSceneUI::TabType;

std::string AskForTrainingPoints(const PlayerBase& first, size_t others, int64_t least, int64_t most) {
    constexpr int one = 930699, several = 930700, oneWithTrainer = 930502, severalWithTrainer = 930503;
    auto year = first.ToYearString(), from = GetMoneyText(least), to = GetMoneyText(most);
    auto* trainer = MyClubPromoteTrainerUI::Hired();
    if (!trainer)
        return others ? GetStringFormat(several, year, first.name(), others, from, to)
                      : GetStringFormat(one, year, first.name(), from, to);
    auto grade = MyClub::Utility::GetStaffGradeName(trainer->grade());
    return others ? GetStringFormat(severalWithTrainer, year, first.name(), others, grade, from, to)
                  : GetStringFormat(oneWithTrainer, year, first.name(), grade, from, to);
}

std::string AskForSkillPoints(const PlayerBase& first, size_t others, int64_t points) {
    constexpr int one = 930702, several = 930703;
    return others ? GetStringFormat(several, first.ToYearString(), first.name(), others, GetMoneyText(points))
                  : GetStringFormat(one, first.ToYearString(), first.name(), GetMoneyText(points));
}
}  // namespace

void MyClubPromoteChangeScene::Enter() {
    constexpr int title = 931284;
    MyClubPromoteScene::Enter();
    MainTopUI::Active(title);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubPromoteChangeSceneUI>(MyClubSceneUI::UIType::PromoteChange);
    subSceneUI->curType = AppScene::SubTab() == +TabType::Sp ? TabType::Sp : TabType::Tp;
    subSceneUI->onChangePoint = Bind(this, &MyClubPromoteChangeScene::OnPointChange);
    RefreshUI::Add(Bind(this, &MyClubPromoteChangeScene::Refresh), RefreshKey::GetPlayerCard, sceneNo());
    RefreshUI::Add(Bind(subSceneUI.get(), &MyClubPromoteChangeSceneUI::Refresh_Point), RefreshKey::GetMyClubPoint,
                   sceneNo());
    Refresh();
}

void MyClubPromoteChangeScene::Exit() {
    RefreshUI::Remove(RefreshKey::GetPlayerCard, sceneNo());
    RefreshUI::Remove(RefreshKey::GetMyClubPoint, sceneNo());
    MyClubPromoteScene::Exit();
}

void MyClubPromoteChangeScene::Refresh() {
    if (subSceneUI) subSceneUI->Apply();
}

void MyClubPromoteChangeScene::OnPointChange(int64_t least, int64_t most, const PlayerList& cards) {
    constexpr int trainingPoints = 930701, skillPoints = 930704;
    if (cards.empty()) return;
    bool isTP = subSceneUI->curType == TabType::Tp;
    std::vector<int> cardUIDs;
    for (auto& card : cards) cardUIDs.push_back(card->cardUID);
    auto send = isTP ? Net::GProtocol::OnSend_R_MYCLUB_CARD_CHANGE_TRAINING
                     : Net::GProtocol::OnSend_R_MYCLUB_CARD_CHANGE_SKILLPOINT;
    MessageBoxUI::Ask(
        isTP ? AskForTrainingPoints(*cards[0], cards.size() - 1, least, most)
             : AskForSkillPoints(*cards[0], cards.size() - 1, least),
        [send, cardUIDs] { send(cardUIDs); }, Manage::Utility::GetString(isTP ? trainingPoints : skillPoints));
}
