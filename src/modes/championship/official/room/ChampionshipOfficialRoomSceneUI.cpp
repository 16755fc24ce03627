#include "modes/championship/official/room/ChampionshipOfficialRoomSceneUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "foundation/settings/GameSetting.h"
#include "modes/championship/boxes/ChampionshipRoomResultPageUI.h"
#include "modes/championship/custom/room/ChampionshipRoomRoundPageUI.h"
#include "modes/championship/official/ChampionshipPreliminaryGuideBoxUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRoomDetailUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRoomRoundUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRoomTryoutUI.h"
#include "modes/championship/scene/OwnMatch.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipOfficialRoomSceneUI)

using Championship::ChampState;
using Championship::RoomState;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace {
ChampionshipManager& OfficialCup() { return ChampionshipManager::Inst(); }
const Championship::RoomInfo& OfficialRoom() { return *OfficialCup().roomInfo; }

bool isInTryouts() {
    return OfficialRoom().champState == ChampState::Tryout || OfficialRoom().champState == ChampState::TryoutReward;
}
}  // namespace

void ChampionshipOfficialRoomSceneUI::Init() {
    auto onDetail = Bind(this, [this](int accountID) { onUserDetail(accountID); });
    ui_Tryout->onUserDetail = onDetail;
    ui_Tryout->onReqMyRankList = Bind(this, [this] { onReqMyRankList(); });
    ui_Tryout->onReqTopRankList = Bind(this, [this] { onReqTopRankList(); });
    ui_RoundPage->onUserDetail = onDetail;
    ui_RoundPage->Init();
    ui_FinalPage->onUserDetail = onDetail;
    ui_FinalPage->Init();
    UIUtil::SetActive(button_CheatTool, false);  // developers open it
}

void ChampionshipOfficialRoomSceneUI::Apply(bool isNew) {
    ApplyPages(isNew);
    ui_Detail->Apply(OfficialCup().roomInfo, *OfficialCup().userInfo, ShownMatch());
    RefreshButtonState();
    ShowPopup();
}

bool ChampionshipOfficialRoomSceneUI::isOwnPlaceShown() const { return ui_Tryout->isOwnPlaceShown(); }

void ChampionshipOfficialRoomSceneUI::ApplyPages(bool isNew) {
    const bool isOver = OfficialRoom().champState == ChampState::Reward;
    const bool isRound = !isOver && !isInTryouts();
    UIUtil::SetActive(ui_Tryout, isInTryouts());
    UIUtil::SetActive(ui_ResultPage, isOver);
    UIUtil::SetActive(ui_RoundPage, false);
    UIUtil::SetActive(ui_FinalPage, false);
    UIUtil::SetActive(button_Schedule, !isInTryouts());
    if (isInTryouts())
        isNew ? ui_Tryout->Apply(OfficialCup().memberList) : ui_Tryout->Refresh(OfficialCup().memberList);
    if (isOver) ui_ResultPage->Apply(OfficialRoom(), *OfficialCup().userInfo);
    if (isRound) ApplyRound(isNew);
}

void ChampionshipOfficialRoomSceneUI::ApplyRound(bool isNew) {
    constexpr int mostOfFinals = 2;
    const auto round = OfficialCup().schedule.Find(OfficialRoom().roundNo);
    if (!round) return;
    const bool isFinal = round->Count() <= mostOfFinals;
    UIUtil::SetActive(ui_RoundPage, !isFinal);
    UIUtil::SetActive(ui_FinalPage, isFinal);
    if (isFinal)
        ui_FinalPage->Apply(OfficialCup().memberList, round, isNew);
    else
        ui_RoundPage->Apply(OfficialRoom(), OfficialCup().memberList, round, isNew);
}

// The last one that he has come to
Shared<Championship::RoundMatch> ChampionshipOfficialRoomSceneUI::ShownMatch() const {
    if (isInTryouts()) return {};
    const int last =
        OfficialRoom().champState == ChampState::Reward ? OfficialRoom().totalRoundNo : OfficialRoom().roundNo;
    const Championship::User& user = *OfficialCup().userInfo;
    return OfficialCup().schedule.FindUserMatch(user.seedNo, std::min(user.roundNo, last));
}

void ChampionshipOfficialRoomSceneUI::RefreshButtonState() {
    const auto& tryout = OfficialRoom().tryout;
    UIUtil::SetActive(button_MatchStart, false);
    UIUtil::SetActive(button_Exit, false);
    if (!OfficialRoom().isJoinRoom) return;
    switch (OfficialRoom().roomState) {
        case RoomState::StartWait: return ShowMainButton(Texts::startsInMoment, false);
        case RoomState::TryoutPlay:
            return ShowMainButton(tryout.isMatchPlaying ? Texts::backToMyTryoutGame : Texts::playTryoutGame, true);
        case RoomState::TryoutBlock: return ShowMainButton(Texts::tryoutsAreClosing, false);
        case RoomState::TryoutReward: return ShowMainButton(Texts::howDidIDo, !tryout.isReward);
        case RoomState::Reward: return ShowMainButton(Texts::seeHowItEnded, true);
        case RoomState::PlayReady:
        case RoomState::PlaySingle:
        case RoomState::PlayBlock: {
            if (Championship::OwnMatch::IsOut()) return UIUtil::SetActive(button_Exit, true);
            const auto caption = Championship::OwnMatch::CaptionNow();
            return ShowMainButton(caption.stringID, caption.isEnabled);
        }
        default: UIUtil::SetActive(button_Exit, true);
    }
}

void ChampionshipOfficialRoomSceneUI::ShowMainButton(int captionID, bool isEnabled) {
    UIUtil::SetActive(button_MatchStart, true);
    UIUtil::SetButtonEnabled(button_MatchStart, isEnabled);
    UIUtil::SetText(label_MatchStart, captionID,
                    Championship::Utility::GetRoundMatchName(OfficialRoom().roundOf, OfficialRoom().isDivision()));
}

void ChampionshipOfficialRoomSceneUI::ShowPopup() {
    Championship::OwnMatch::TellNews();
    if (OfficialRoom().champState != ChampState::Tryout || !GameSetting::isChampPreliminary) return;
    GameSetting::UpdateSetting(SettingType::ChampPreliminary, false);
    const auto& inning = OfficialRoom().inningData;
    ChampionshipPreliminaryGuideBoxUI::Open(GetStringFormat(Texts::howTryoutsGo, OfficialRoom().totalRoundOf,
                                                            inning ? GetString(inning->inningStringID) : ""),
                                            GetString(Texts::twoGamesGoodLuck));
}

void ChampionshipOfficialRoomSceneUI::Clicked(const Action<>& action) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    action();
}
