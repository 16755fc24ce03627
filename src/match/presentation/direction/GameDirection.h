#pragma once
#include <map>
#include <vector>

#include "engine/core/EngineTypes.h"
#include "match/presentation/direction/IngameDirectionType.h"

enum class DirectionTarget : int;
struct IngameDirectionConditionData;

namespace Match {
class Player;

// Tells the match between its plays, in cuts.
class GameDirection {
public:
    // The position names whom a cut is about, where its rows don't. Answers with its seconds; 0 when nothing plays.
    float PlayDirection(IngameDirectionType type, E_PLAYER_POSITION position = TOTAL);
    // If this state lasts as long, or only a run follows it.
    void PlayLater(IngameDirectionType type, float seconds);
    void GoToLast();      // of the cuts that follow, at once
    bool isOver() const;  // but for the way home, which is shown once the runs are counted
    void Clear();
    void Update();                      // every frame: one cut may lead to the next
    static void SendIdleBattersAway();  // who came out only for a cut

    Player* GetDirectionTargetPlayer(DirectionTarget target, E_PLAYER_POSITION position);

    float directionTime = 0, directionPlayTime = 0;
    IngameDirectionType nextDirectionType = IngameDirectionType::None;

private:
    using Row = IngameDirectionConditionData;
    using Variant = std::vector<const Row*>;

    void GoOn();
    float Play(IngameDirectionType type, E_PLAYER_POSITION position);
    bool Passes(const Row& row, E_PLAYER_POSITION position, bool& hasFoundStar);
    float PlayRows(const Variant& rows, E_PLAYER_POSITION position);
    void PlayDirectionMotion(const Row& row, E_PLAYER_POSITION position);
    Player* RememberBatter(int order);

    std::map<IngameDirectionType, int> shownLast;  // its variant
    E_PLAYER_POSITION about = TOTAL;        // also of the cuts that follow
    int curDirectionMainBattingOrder = -1;  // the hero, around whom his team-mates gather
};
}  // namespace Match
