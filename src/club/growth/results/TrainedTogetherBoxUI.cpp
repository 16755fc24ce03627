#include "club/growth/results/TrainedTogetherBoxUI.h"

#include <algorithm>

#include "cards/growth/TrainingTables.h"
#include "club/growth/results/TrainedPlayerUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/PromoteUtility.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/Cards.h"
#include "runtime/object/Reflect.h"
#include "texts/Growth.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(TrainedTogetherBoxUI)

namespace {
struct TrainedPlayer {
    Shared<PlayerBase> card;
    Net::CardTrainingResult result;

    int risen() const { return card->overall() - result.prevOverall; }
};

std::vector<TrainedPlayer> BestGainsFirst(const std::vector<Net::CardTrainingResult>& results) {
    std::vector<TrainedPlayer> players;
    for (auto& result : results)
        if (auto card = DataCenter::Inst::myClubMgr->roster->FindCard(result.cardUID))
            players.push_back({card, result});
    std::ranges::stable_sort(players, {}, [](const TrainedPlayer& player) {
        return std::tuple(-player.risen(), MyClub::Utility::TrainingsToNextOverall(*player.card),
                          -player.card->overall());
    });
    return players;
}
}  // namespace

void TrainedTogetherBoxUI::Train(const PlayerList& cards) {
    constexpr int depth = 970;
    Destroy();
    instance = MakeUI<TrainedTogetherBoxUI>(&MainUI::Layer(depth), UIResc("PlayerDetail", "TrainedTogetherBoxUI"));
    if (!instance) return;
    instance->waiting.assign(cards.rbegin(), cards.rend());
    instance->teamOverallBefore = DataCenter::Inst::myClubMgr->mainRosterOverall();
    instance->TrainNext();
}

bool TrainedTogetherBoxUI::IsTraining() { return instance && !instance->go_Window->Active(); }

void TrainedTogetherBoxUI::Destroy() { DestroyObject(std::exchange(instance, {})); }

bool TrainedTogetherBoxUI::TakesBack() {
    if (!instance) return false;
    if (!IsTraining()) Destroy();
    return true;
}

// Each is a request of its own: whatever stops them, those who were trained are, and the others still wait for it.
void TrainedTogetherBoxUI::TrainNext() {
    if (waiting.empty()) return Show();
    auto card = waiting.back();
    waiting.pop_back();
    auto sent = Net::GProtocol::OnSend_R_MYCLUB_CARD_TRAINING(card->cardUID, MyClubTrainingData::random,
                                                              PlayerStat::Max, PlayerDetailStat::Max);
    if (!sent.isOK()) Show();
}

void TrainedTogetherBoxUI::OnAnswer(const Net::Result& answer) {
    if (!IsTraining()) return;
    if (!answer.isOK()) return instance->Show();
    instance->trained.push_back(DataCenter::Inst::myClubMgr->cardResults.training);
    instance->TrainNext();
}

void TrainedTogetherBoxUI::Show() {
    if (trained.empty()) return Destroy();
    AppSound::PlayUISound(UIEffectSound::TrainingShow);
    UIUtil::SetActive(go_Window, true);
    const auto players = BestGainsFirst(trained);
    uiPlayers->RemoveAll();
    for (auto& player : players) uiPlayers->AddItem<TrainedPlayerUI>()->Apply(player.card, player.result);
    uiPlayers->ResetPosition();

    const auto risen = std::ranges::count_if(players, [](auto& player) { return player.risen() > 0; });
    UIUtil::SetText(label_Summary, risen ? Texts::trainedAndRisen : Texts::trainedTogether, players.size(), risen);
    const int teamOverall = DataCenter::Inst::myClubMgr->mainRosterOverall();
    UIUtil::SetText(label_TeamOverall, "{0}", teamOverall);
    UIUtil::SetActive(go_TeamRisen, teamOverall > teamOverallBefore);
}

void TrainedTogetherBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Destroy();
}
