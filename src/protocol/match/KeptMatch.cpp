#include "protocol/match/KeptMatch.h"

#include "cards/club/MyClubInfo.h"
#include "facts/club/ClubUtility.h"
#include "facts/match/DataManager.h"
#include "facts/match/ReplayFile.h"

namespace Net::GProtocol {
void OnRead_MATCH_PLACES(const MATCH_PLACES& block, Match::xPlayerData& player) {
    player.pitcher_pos = block.pitcherPosition;
    player.pitcher_idx = block.pitcherSlot;
    player.batter_pos = block.batterPosition;
    player.batter_idx = block.batterSlot;
}

Match::xPlayerData OnRead_MATCH_PLAYER(const MATCH_PLAYER& told) {
    Match::xPlayerData player;
    player.uniqueID = told.cardUID;
    player.cardTID = told.cardTID;
    player.exp = told.exp;
    player.trainingCount = told.trainingCount;
    player.enhance = told.enhance;
    player.useStamina = told.usedStamina;
    player.fatigue = told.fatigue;
    player.condition = told.condition;
    OnRead_MATCH_PLACES(told.places, player);
    return player;
}

std::vector<Match::xPlayerData> OnRead_A_MATCH_PLAYER_LIST_MYCLUB(const std::vector<MATCH_PLAYER>& block) {
    std::vector<Match::xPlayerData> players;
    for (auto& told : block) {
        auto& player = players.emplace_back(OnRead_MATCH_PLAYER(told));
        for (int stat = 0; int value : told.trainingStats)
            MyClub::Utility::AddTraining(PlayerDetailStat(stat++), value, player);
        MyClub::Utility::AddEnhancement(player.cardTID, player.enhance, player);
        MyClub::Attributes skills;
        for (int slot = 0; int skillTID : told.skillTIDs) skills.Build(slot++, skillTID);
        player.attributes = told.skillTIDs;
        MyClub::Utility::AddSkills(skills.lst, player);
    }
    return players;
}

int OnRead_A_STAFF_MYCLUB(const std::vector<MATCH_STAFF>& block) {
    int headCoachTID = 0;
    for (auto& member : block)
        if (member.kind == MATCH_STAFF::headCoach) headCoachTID = member.TID;
    return headCoachTID;
}

std::vector<TeamDeckData> OnRead_A_MATCH_TEAMDECK(const std::vector<MATCH_TEAMDECK>& block) {
    std::vector<TeamDeckData> decks;
    for (auto& slot : block) decks.push_back({slot.slotNumber, slot.deckTID, !slot.isRequirementMet});
    return decks;
}

std::vector<Match::xChangeData> OnRead_E_MATCH_PLAYER_CHANGE_LIST(const std::vector<Numbered<MATCH_CHANGE>>& block) {
    std::vector<Match::xChangeData> changes;
    for (auto& [sequence, change] : block) changes.push_back({sequence, change.inCardTID, change.outCardTID});
    std::ranges::stable_sort(changes, {}, &Match::xChangeData::seqNO);
    return changes;
}

std::vector<Match::xPlayerRecord> OnRead_E_MATCH_PLAYER_RECORD(const std::vector<MATCH_PLAYER_RECORD>& block) {
    std::vector<Match::xPlayerRecord> records;
    for (auto& record : block) records.push_back({0, record.cardTID, record.type, record.value});
    return records;
}

std::vector<Match::xStreakRecord> OnRead_E_MATCH_PLAYER_STREAK_RECORD(const std::vector<MATCH_STREAK>& block) {
    std::vector<Match::xStreakRecord> streaks;
    for (auto& streak : block) streaks.push_back({streak.cardTID, streak.type, {streak.ongoing, streak.maximum}});
    return streaks;
}

UserPlayPattern OnRead_A_MATCH_PLAYPATTERN(const MATCH_PLAYPATTERN& block) {
    UserPlayPattern pattern;
    for (auto& zone : block.zones) {
        std::array<int, 9> totals{}, counts{};
        for (size_t i = 0; i < totals.size(); ++i) {
            totals[i] = zone.locations[i].total;
            counts[i] = zone.locations[i].count;
        }
        pattern.SetHotColdCount(zone.isPitcher == 1, zone.isLeft == 1, totals, counts);
    }
    for (auto& path : block.paths)
        if (path.index < pattern.directionHitBall.size())
            std::ranges::copy(path.directions, pattern.directionHitBall[path.index].direction.begin());
    return pattern;
}

Match::GameSituation OnRead_E_MATCH_GAME_RESULT_SITUATION(const std::vector<Numbered<MATCH_SITUATION>>& block) {
    Match::GameSituation story;
    for (auto& [sequence, told] : block)
        story.Happened({sequence, told.inning, Match::InningType(told.inningType), told.cardTID,
                        Match::GameSituationType(told.situation), PlayerPosition(told.position), told.index,
                        told.overall, told.extraValue});
    story.Sort();
    return story;
}

void OnRead_MATCH_INNING_SCORE(const std::vector<MATCH_INNING_SCORE>& block, Match::GameLoader& loader) {
    for (auto& box : block) {
        if (box.inningType > +Match::InningType::Bottom) continue;
        auto& side = box.inningType == +Match::InningType::Top ? loader.awayTeamInfo : loader.homeTeamInfo;
        side.inningScore.push_back({box.inning, uint16_t(box.runs)});
    }
}

void OnRead_MATCH_DECISIONS(const MATCH_DECISIONS& block, Match::GameLoader& loader) {
    loader.winPitcherID = block.winPitcherTID;
    loader.losePitcherID = block.losePitcherTID;
    loader.savePitcherID = block.savePitcherTID;
}

namespace {
Match::xTeamLoadInfo ProgressOf(const KEPT_MATCH& kept, FieldType fieldType, const Match::xTeamLoadData& team) {
    const auto side = size_t(fieldType);
    Match::xTeamLoadInfo done{.userID = team.userID,
                              .teamTID = team.teamTID,
                              .pitchCount = kept.pitchCount[side],
                              .batterIndex = kept.batterIndex[side],
                              .holdCondition = kept.holdCondition[side],
                              .players = team.players,
                              .batterRecords = OnRead_E_MATCH_PLAYER_RECORD(kept.records.batters[side]),
                              .pitcherRecords = OnRead_E_MATCH_PLAYER_RECORD(kept.records.pitchers[side]),
                              .changeDatas = OnRead_E_MATCH_PLAYER_CHANGE_LIST(kept.changes[side])};
    if (team.isUserTeam) done.streakRecords = OnRead_E_MATCH_PLAYER_STREAK_RECORD(kept.streaks);
    return done;
}
}  // namespace

Shared<Match::GameLoader> OnRead_KEPT_MATCH(const KEPT_MATCH& kept, const Match::DataLoader& match) {
    auto runnerOn = [&](size_t base) {
        return Match::xRunnerData{kept.runners[base].cardTID, kept.runners[base].pitcherTID};
    };
    auto game = MakeShared<Match::GameLoader>();
    game->isContinue = true;
    game->playInning = kept.inning;
    game->playInningType = Match::InningType(kept.inningType);
    game->outCount = kept.count.outs;
    game->strikeCount = kept.count.strikes;
    game->ballCount = kept.count.balls;
    game->awayTeamInfo = ProgressOf(kept, FieldType::Away, match.awayTeamData);
    game->homeTeamInfo = ProgressOf(kept, FieldType::Home, match.homeTeamData);
    game->runner_01base = runnerOn(0);
    game->runner_02base = runnerOn(1);
    game->runner_03base = runnerOn(2);
    OnRead_MATCH_INNING_SCORE(kept.scores, *game);
    OnRead_MATCH_DECISIONS(kept.decisions, *game);
    game->userPlayPattern = OnRead_A_MATCH_PLAYPATTERN(kept.pattern);
    game->gameSituation = OnRead_E_MATCH_GAME_RESULT_SITUATION(kept.situations);
    return game;
}

bool HasReel(const Match::DataManager& match) {
    return match.playTypeBegin == Match::PlayType::Simulation && !match.gameContents.isMyClubSkipHighlight &&
           ReplayStream::IsFile(match.gameMode, match.gameSubMode);
}
}  // namespace Net::GProtocol
