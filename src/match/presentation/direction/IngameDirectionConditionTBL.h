#pragma once
#include <map>

#include "foundation/tables/Table.h"
#include "match/presentation/camera/CameraType.h"
#include "match/presentation/direction/IngameDirectionType.h"
#include "runtime/base/Math.h"

ENUM(DirectionSetPositionType, Default, Base1, Base2, Base3, BaseH, Mound, Position, Dummy)
ENUM(DirectionPlayerPartsType, Default, GameEnd, Dugout)
// What a row asks of the match, with a value.
// From RunsMin on it is about a home run: the runs that it brings, whether it ties the game or takes the lead, and
// whose it is. NotAgain keeps a variant from being shown twice in a row.
ENUM(DirectionCondition, Always, DistanceMin, DistanceMax, DirectionMin, DirectionMax, BattingSide = 10, BattingClub,
     FieldingSide = 20, FieldingClub, InningMin = 30, RunsMin, RunsMax, TurnsTheGame, IsRivals, NotAgain, IsBunt)
// Whom a row means. After Catcher come the other fielders in their order; after LastBatter those who bat before him,
// and then the men whom a home run brings home, in the order in which they come.
ENUM(DirectionTarget, Nobody, OnTheMound = 11, BehindThePlate, Batter, Named, NamedFielder, Ball = 99, Pitcher = 101,
     Catcher, RightFielder = 109, BattingSidePitcher = 201, LastBatter, EighthBeforeHim = 210, FirstHome, SecondHome,
     ThirdHome)

// Where a cut puts a player. Default leaves him where he is.
struct DirectionSetPositionInfo {
    DirectionSetPositionType posType{};
    std::string posName;  // of an object of the stadium
    Vec3 posValue{0};

    COLUMNS(posType, posName, posValue.x, posValue.y, posValue.z)
};

// A name, or for none a cell of one character at most.
template <class Named>
struct NameOrNone {
    std::optional<Named> value;

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        std::string name;
        cells.Read(name);
        if (name.size() <= 1) return;
        value = FromName<Named>(name);
        if (!value) cells.Fail("is not one of its names");
    }
};

// One thing that a cut does. The rows of a type with the same directionLink are one variant of it.
struct IngameDirectionConditionData {
    struct Test {
        DirectionCondition condition{};
        int value = 0;

        COLUMNS(condition, value)
    };

    IngameDirectionType type{};
    bool hasPlayerSpecialDirection = false;
    int specialPlayerTID = 0;
    int directionLink = 0;  // below 0: played under whichever variant is chosen
    int stadium = 0;
    NameOrNone<CameraType> camType;
    DirectionTarget camTarget{};
    float directionTime = 0;
    bool SetAllDeactive = false;  // clears the field first; never while the ball is live
    DirectionTarget motionPlayer{};
    DirectionPlayerPartsType partsType{};
    std::string clipPath, motion;
    DirectionSetPositionInfo setPosition;
    int situationID = 0;
    std::array<Test, 3> tests;
    NameOrNone<IngameDirectionType> nextDirection;
    int probability = 0;  // of the variant, in its first row; what the weights lack of 100 plays nothing

    COLUMNS(type, IfOne{hasPlayerSpecialDirection}, specialPlayerTID, directionLink, stadium, camType, camTarget,
            directionTime, IfOne{SetAllDeactive}, motionPlayer, partsType, clipPath, motion, setPosition, situationID,
            tests, nextDirection, probability)
};

class IngameDirectionConditionTBL : public ListTable<IngameDirectionConditionTBL, IngameDirectionConditionData> {
public:
    using Variant = std::vector<const IngameDirectionConditionData*>;

    static std::span<const Variant> GetData(IngameDirectionType type);  // in the order in which they first appear
    void Destroy() override;

protected:
    void AddData(const IngameDirectionConditionData& row) override;

private:
    std::map<IngameDirectionType, std::vector<Variant>> dicData;
};
