#include "lobby/spotlight/SpotlightUI.h"

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "cards/records/RealRecord.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "foundation/app/DataCenter.h"
#include "lobby/shop/packs/Director.h"
#include "platform/ads/RewardVideo.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/draw/RenderTexture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "texts/Packs.h"
#include "texts/Platform.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(SpotlightUI)

// Numbers of LotteryEffectList.csv. The first shot shows the whole man: who he is, is no secret here.
using Shots = std::array<int, 4>;
static constexpr Shots atBat[] = {{4, 6, 2, 5}, {7, 2, 8, 5}, {8, 9, 2, 6}}, inTheField = {10, 11, 13, 12},
                       onTheMound[] = {{4, 7, 2, 5}, {6, 1, 4, 8}, {7, 3, 6, 2}, {8, 2, 4, 5}};

static const bool paysRewards = [] {
    RewardVideo::ownFilm = SpotlightUI::Play;
    return true;
}();

static size_t& Turn() {
    static size_t turn = size_t(Random::Stream("Spotlight").Int(0, 1000));
    return turn;
}

namespace {
// No two films in a row are alike. Catchers and who only bats are never seen in the field.
std::span<const int> ShotsOf(const PlayerBase& star) {
    constexpr size_t spare = 1;
    const size_t film = Turn() % std::size(onTheMound);
    const PlayerPosition position = star.mainPosition();
    if (star.isPitcher()) return onTheMound[film];
    if (film < std::size(atBat)) return atBat[film];
    return position >= PlayerPosition::FB && position <= PlayerPosition::RF ? inTheField : atBat[spare];
}

// Of the club that he meets; 0 when his own doesn't play.
int OpponentToday(int teamGroupTID) {
    for (auto& [key, game] : DataCenter::Inst::todayMgr->live.matchMgr.dic) {
        if (game.away.teamGroupID == teamGroupTID) return game.home.teamGroupID;
        if (game.home.teamGroupID == teamGroupTID) return game.away.teamGroupID;
    }
    return 0;
}

// By turns the starter and the cleanup hitter of a club that plays in the league today.
Shared<PlayerBase> Guest(size_t visit) {
    constexpr int cleanup = 3;
    auto& games = DataCenter::Inst::todayMgr->live.matchMgr.dic;
    const auto& game = std::next(games.begin(), long(visit % games.size()))->second;
    const Today::TeamInfo& team = visit / 2 % 2 ? game.home : game.away;
    if (visit % 2 == 0) return PlayerFactory::BuildNewCard(team.startPitcherTID);
    for (auto& usual : TodayModeLivePredictTeamLineUpTBL::GetDatas(team.teamTID))
        if (usual.order == cleanup && PlayerDefinePositionIdTBL::IsBatter(usual.positionTID))
            return PlayerFactory::BuildNewCard(usual.cardTID);
    return nullptr;
}

std::vector<std::string> FactsOf(PlayerBase& star) {
    using enum PlayerBaseRecord;
    using Manage::Utility::GetStringFormat;
    auto of = [&](PlayerBaseRecord type) { return star.realRecord()->GetRecord(type); };
    auto rate = [&](PlayerBaseRecord type) { return Format(star.isPitcher() ? "{0:0.00}" : "{0:.000}", of(type)); };
    if (star.isPitcher())
        return {GetStringFormat(Texts::eraInYear, rate(ERA), star.year()),
                GetStringFormat(Texts::wonLostSaved, int(of(WIN)), int(of(LOSE)), int(of(SAVE))),
                GetStringFormat(Texts::strikeoutsAndWhip, int(of(SO)), rate(WHIP))};
    return {GetStringFormat(Texts::battedInYear, rate(AVG), star.year()),
            GetStringFormat(Texts::homersAndRunsIn, int(of(HOMERUN)), int(of(RBI))),
            GetStringFormat(Texts::onBaseAndSlugging, rate(OBP), rate(SLG))};
}
}  // namespace

Shared<PlayerBase> SpotlightUI::NextStar() {
    constexpr size_t everyNthIsAGuest = 3;
    auto& club = DataCenter::Inst::myClubMgr;
    const PlayerList lineup = club && club->roster ? club->roster->GetMainRosterPlayers() : PlayerList();
    if (lineup.empty()) return nullptr;
    const size_t guests = DataCenter::Inst::todayMgr->live.matchMgr.isEmpty() ? 0 : Turn() / everyNthIsAGuest;
    auto guest = guests && Turn() % everyNthIsAGuest == 0 ? Guest(guests) : nullptr;
    return guest ? guest : lineup[(Turn() - guests) % lineup.size()];
}

bool SpotlightUI::Play(Action<bool> onClosed) {
    const auto star = NextStar();
    if (!star) return false;
    MainUI::RemoveUI(UI::PlatformWindowUI);
    auto ui = MainUI::Open<SpotlightUI>(UI::PlatformWindowUI, UIResc("MainMenu", "SpotlightUI"));
    if (!ui) return false;
    ui->onClosed = std::move(onClosed);
    ui->Present(star);
    return true;
}

void SpotlightUI::Present(const Shared<PlayerBase>& star) {
    using namespace Manage::Utility;
    const bool isGuest = !star->IsIncludeToRoster();
    shots = ShotsOf(*star);
    facts = FactsOf(*star);
    if (int opponent = isGuest ? OpponentToday(star->teamGroupTID()) : 0)
        facts.insert(facts.begin(), GetStringFormat(Texts::meetsToday, GetTeamGroupName(opponent, false, true)));
    UIUtil::SetText(label_Name, star->name());
    UIUtil::SetText(label_Team, Texts::teamAndPosition, star->year(), GetTeamName(star->teamTID(), false, false),
                    GetPositionName(star->mainPosition()));
    director = Stage::Clone(*stageTemplate, nullptr).Get<Shop::Director>();
    director->picture = MakeShared<RenderTexture>("Spotlight", IntPair(Screen::size()));
    director->clubTID = isGuest ? 0 : DataCenter::Inst::myClubMgr->teamTID;
    director->isFielding = shots.data() == inTheField.data();
    director->Prepare({star});
    AppSound::PlayBGMSound(BGMSoundType::HighlightReplay);
    StartRoutine(Film(star->cardTID()));
}

Routine SpotlightUI::Film(int cardTID) {
    co_await Until([this] { return director->isPrepared(); });
    UIUtil::SetRawImage(image, director->picture);
    director->SetDirectingCard(cardTID);
    for (shot = 0; shot < shots.size(); ++shot) {
        director->Show(shots[shot]);
        if (!director->currentData) continue;
        shownFor = 0;
        UIUtil::SetText(label_Fact, facts[shot % facts.size()]);
        anim_Cut->Rewind();
        anim_Cut->Play();
        co_await Seconds(director->currentData->animationTime);
    }
    Close(true);
}

void SpotlightUI::OnFrame() {
    if (!director->currentData) return;
    shownFor += Clock::Delta();
    const float part = std::min(shownFor / director->currentData->animationTime, 1.f);
    UIUtil::SetSlider(slider_Seen, float(shot) + part, 0, float(shots.size()));
}

void SpotlightUI::Close(bool isWatched) {
    auto answer = onClosed.Take();
    if (isWatched) ++Turn();
    MainUI::RemoveUI(UI::PlatformWindowUI);
    answer(isWatched);
}

void SpotlightUI::Clear() {
    DestroyObject(director);
    AppSound::StopBGMSound(BGMSoundType::HighlightReplay);
    onClosed.Take()(false);
}
