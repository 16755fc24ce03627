#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Math.h"

// The flight of a kind of pitch, as seen along the line from the hand to where it is aimed: z toward the plate, the
// line itself at a height of 0.8.
struct BallData {
    int TID = 0;
    std::string dataName;
    float minSpeed = 0, maxSpeed = 0;  // metres an hour
    float throwSpeedRatio = 1;         // how much longer its path is than the way to the plate
    int count = 0;
    std::vector<Vec3> SPMax, SPMin;  // with its full break, and with the least

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        cells.Read(TID, dataName, minSpeed, maxSpeed, throwSpeedRatio, count);
        if (cells.readsHeader()) return;
        if (count < 3 || count > 64) cells.FailLine("a pitch has from 3 to 64 points");
        for (auto* points : {&SPMax, &SPMin}) {
            points->resize(size_t(count));
            for (Vec3& point : *points) cells.Read(point.x, point.y, point.z);
        }
    }
};

// Pitches as they are thrown: each crosses the plate where it was aimed.
class BallDataZeroTBL : public KeyedTable<BallDataZeroTBL, BallData, &BallData::TID, Repeats::Allowed> {
public:
    BallDataZeroTBL() : KeyedTable("BallData_zero") {}
};

// The same pitches where they seem to go as they leave the hand.
class BallDataTBL : public KeyedTable<BallDataTBL, BallData, &BallData::TID, Repeats::Allowed> {
public:
    static Row<BallData> GetBallData(int TID, bool isAI) { return isAI ? BallDataZeroTBL::GetData(TID) : GetData(TID); }
};
