#include "modes/quickmatch/setup/QuickMatchCommonTeamUI.h"

#include "cards/PlayerBase.h"
#include "cards/records/RealRecord.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "modes/quickmatch/setup/QuickMatchSelectSPUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/QuickMatch.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(QuickMatchCommonTeamUI)

static int PageOf(const PlayerList& starters, const QuickMatch::Team& team) {
    auto found = std::ranges::find(starters, team.starter, [](auto& card) { return card->slotIndex(); });
    return found == starters.end() ? 0 : int(found - starters.begin());
}

void QuickMatchCommonTeamUI::Init() {
    uiTeamList->onSelectTeam = Bind(this, [this](int quickTeamTID) { onSelectedTeam(quickTeamTID); });
}

QuickMatch::Team& QuickMatchCommonTeamUI::side() const {
    auto& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    return isMyTeam ? match.myTeam : match.opTeam;
}

bool QuickMatchCommonTeamUI::Apply(const QuickMatch::Team& team, bool isCom) {
    const bool hasTeam = team.quickTeamTID > 0, mayChoose = team.isMyTeam || isCom;
    isMyTeam = team.isMyTeam;
    SetEnableTeamSelect(mayChoose);
    if (mayChoose) uiTeamList->Apply(team.quickTeamTID);
    SetEmptyTexts(Texts::noTeamYet, isMyTeam ? Texts::pickYourTeam : Texts::pickComputersTeam);
    UIUtil::SetActive(go_Empty, !hasTeam);
    UIUtil::SetActive(go_Seleted, hasTeam);
    if (!hasTeam) return false;
    uiTeam->Apply(team.teamTID);
    ShowOwner(team);
    ShowTeamDecks(team);
    ShowStarter(team);
    SetEnableLineupChange(mayChoose, true);
    return true;
}

void QuickMatchCommonTeamUI::SetEmptyTexts(int title, int description) {
    UIUtil::SetText(label_EmptyTitle, title);
    UIUtil::SetText(label_EmptyDesc, description);
}

void QuickMatchCommonTeamUI::SetEnableTeamSelect(bool isEnabled) { UIUtil::SetActive(uiTeamList, isEnabled); }

void QuickMatchCommonTeamUI::SetEnableLineupChange(bool pitcher, bool lineup) {
    for (auto& arrow : button_Arrows) UIUtil::SetButtonEnabled(arrow, pitcher);
    button_Starter->SetInteractable(pitcher);
    UIUtil::SetActive(go_Rotation, pitcher);
    UIUtil::SetButtonEnabled(button_Lineup, lineup);
}

void QuickMatchCommonTeamUI::ShowOwner(const QuickMatch::Team& team) {
    UIUtil::SetText(label_FieldType, team.isHome() ? Texts::teamHome : Texts::teamAway);
    UIUtil::SetActive(label_FieldType, !DataCenter::QuickMatchManagerX::Get().isOpponentFound());  // he may be away
    UIUtil::SetText(text_UserName, team.accountName);
    UIUtil::SetImage(image_UserEmblem, Manage::Emblem::Utility::GetUserEmblem(team.emblemTID));
    UIUtil::SetActive(go_MyTeam, team.isMyTeam);
    UIUtil::SetActive(go_MyClub, team.isMyClub);
    UIUtil::SetButtonName(button_Lineup, team.isMyTeam ? Texts::myLineup : Texts::theirLineup);
}

void QuickMatchCommonTeamUI::ShowTeamDecks(const QuickMatch::Team& team) {
    const auto& decks = team.teamDeckDatas;
    UIUtil::SetActive(go_TeamDecks, std::ranges::any_of(decks, [](auto& deck) { return deck.teamDeckTID > 0; }));
    for (size_t i = 0; i < teamDeckItem.size(); ++i)
        UIUtil::SetActive(teamDeckItem[i], i < decks.size() && TeamDeckListTBL::GetData(decks[i].teamDeckTID));
}

void QuickMatchCommonTeamUI::ShowStarter(const QuickMatch::Team& team) {
    constexpr int overall = Texts::overallOfTeam,
                  rightOverhand = Texts::rightHandedOverhand;  // the other ways to throw follow
    const PlayerList starters = QuickMatch::Utility::GetStarters(team);
    if (starters.empty()) return;
    const int page = PageOf(starters, team);
    const auto& card = starters[size_t(page)];
    uiPlayer->Apply(card);
    cardUI_Pitcher->Apply(card);
    uiRecord->Apply(card->realRecord().get());
    UIUtil::SetText(label_OVR, overall, card->overall());
    if (size_t(card->pitcherHand()) < size_t(PlayerPitcherHand::TOTAL))
        UIUtil::SetText(label_Hand, rightOverhand + +card->pitcherHand());
    UIUtil::SetText(text_PickNum, ToText(page + 1));
}

void QuickMatchCommonTeamUI::OnTurnPage(int step) {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    const PlayerList starters = QuickMatch::Utility::GetStarters(side());
    const int count = int(starters.size());
    if (count == 0) return;
    ChooseStarter(*starters[size_t((PageOf(starters, side()) + step + count) % count)]);
}

void QuickMatchCommonTeamUI::OnClickStarter() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    QuickMatchSelectSPUI::Open(side(), Bind(this, [this](Shared<PlayerBase> pitcher) { ChooseStarter(*pitcher); }));
}

void QuickMatchCommonTeamUI::ChooseStarter(const PlayerBase& pitcher) {
    side().starter = pitcher.slotIndex();
    ShowStarter(side());
    onChangePitcher();
}

void QuickMatchCommonTeamUI::OnClickLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onClickLineup(isMyTeam);
}
