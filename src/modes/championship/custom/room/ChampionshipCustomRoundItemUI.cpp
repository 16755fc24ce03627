/*
 * Fills one row with a match and its two seats. The row finds both teams by seed number, hides
 * itself when neither is known, and otherwise shows the score of an ended match or the ready group
 * of one still open. Each seat then gets its team, the match and whether that team won, and works
 * out its own marks and state. An account picked in a seat travels back through the row's
 * onDetailUser.
 */
#include "modes/championship/custom/room/ChampionshipCustomRoundItemUI.h"

#include "modes/championship/custom/room/ChampionshipCustomMemberItemUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipBracket.h"
#include "texts/ChampionshipRooms.h"
#include "texts/ChampionshipScene.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(ChampionshipCustomRoundItemUI::User)
COMPONENT(ChampionshipCustomRoundItemUI)

namespace {
// What a member is doing. Its number is also that of its colour.
enum class Doing { Away, Plays, Done, Ready, Here };

// The order of the tests decides. Being away comes first, so a member who left after his match
// counts as Away, not Done. The end comes before Plays, so a connectState of 2 in an ended match
// still gives Done.
Doing DoingOf(const Championship::User& user, const Championship::RoundMatch& match) {
    constexpr int online = 1;
    if (user.connectState < online) return Doing::Away;
    if (user.isMatchEnd || match.isMatchEnd()) return Doing::Done;
    if (user.connectState > online || match.matchState == Championship::MatchState::Playing) return Doing::Plays;
    return user.isReady ? Doing::Ready : Doing::Here;
}

int TextOf(Doing doing) {
    switch (doing) {
        case Doing::Away: return Texts::notHereYet;
        case Doing::Plays: return Texts::inMatch;
        case Doing::Done: return Texts::donePlaying;
        case Doing::Ready: return Texts::readyInRoom;
        default: return Texts::here;
    }
}
}  // namespace

void ChampionshipCustomRoundItemUI::Apply(const Championship::UserList& users,
                                          const Shared<Championship::RoundMatch>& match) {
    // Without a match both stay null, and the return below comes before match is read.
    auto top = match ? users.FindBySeedNo(match->topSeedNo) : nullptr,
         bottom = match ? users.FindBySeedNo(match->botSeedNo) : nullptr;
    SetActive(top || bottom);
    if (!top && !bottom) return;
    const bool isEnded = match->isMatchEnd(), hasBoth = top && bottom;
    UIUtil::SetActive(go_ReadyGroup, !isEnded);
    UIUtil::SetActive(text_Score, isEnded);
    if (hasBoth)
        UIUtil::SetText(text_Score, "{0} : {1}", match->topScore, match->botScore);
    else
        UIUtil::SetText(text_Score, Texts::walkover);
    UIUtil::SetText(text_GameNo, Texts::matchNumber, match->matchNo);
    // A team without an opponent counts as the winner whatever winSeedNo says, but the seat shows
    // it only once the match has ended.
    ui_TopSeed->Apply(top, *match, top && (!bottom || match->winSeedNo == match->topSeedNo));
    ui_BotSeed->Apply(bottom, *match, bottom && (!top || match->winSeedNo == match->botSeedNo));
    for (auto& seat : {ui_TopSeed, ui_BotSeed})
        seat->ui_Base->onDetailUser = Bind(this, [this](int accountID) { onDetailUser(accountID); });
}

void ChampionshipCustomRoundItemUI::SetGameName(int stringID) {
    UIUtil::SetActive(text_GameName, stringID > 0);
    if (stringID > 0) UIUtil::SetText(text_GameName, stringID);
}

void ChampionshipCustomRoundItemUI::User::Apply(const Shared<Championship::User>& user,
                                                const Championship::RoundMatch& match, bool isWinner) {
    constexpr int tryoutRank = Texts::tryoutRank, moreHomeRuns = Texts::moreHomeRuns;  // and what else can decide
    using enum Championship::DrawRecType;
    // An empty seat passes through here too, so that it drops the marks of a team it showed
    // before.
    UIUtil::SetActive(go_EmptyGroup, !user);
    UIUtil::SetActive(sprite_MyBorder, user && user->isUser());
    ui_Base->Apply(user);
    const bool isEnded = match.isMatchEnd(), hasWon = isWinner && isEnded;
    UIUtil::SetActive(image_Win, hasWon);
    UIUtil::SetActive(image_Lose, user && isEnded && !isWinner);
    UIUtil::SetActive(text_Draw, hasWon && match.drawType != None);
    // The text IDs have to run in the order of DrawRecType from HR on: HR gives moreHomeRuns
    // itself, the value after HR the next ID.
    if (match.drawType != None) UIUtil::SetText(text_Draw, moreHomeRuns + +match.drawType - +HR);
    if (!user) return;
    UIUtil::SetActive(text_Tryout, user->tryoutRank > 0);
    UIUtil::SetText(text_Tryout, tryoutRank, user->tryoutRank);
    const Doing doing = DoingOf(*user, match);
    UIUtil::SetText(text_State, TextOf(doing));
    // Away is 0 and gets Custom0, Here is 4 and gets Custom0 + 4, so a new order in Doing changes
    // the colours.
    image_State->SetColor(ColorSetter::State(+ColorSetter::State::Custom0 + int(doing)));
}
