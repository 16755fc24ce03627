#pragma once
#include "cards/PlayerStat.h"
#include "foundation/tables/Table.h"

struct SeasonPlayerTrainingData {
    bool isPitcher = false;
    int trainingCount = 0;
    std::array<int, +PlayerDetailStat::Max> addStats{};

    template <class AnyCells>
    void ReadColumns(AnyCells& cells) {
        int isBatter = 0;
        cells.Read(isBatter, trainingCount, std::span(addStats).first(20));
        isPitcher = !isBatter;
    }
};

// How the computer's players are trained in a season. Each level has its own file, loaded when somebody asks for it.
class SeasonPlayerTrainingTBL : public ListTable<SeasonPlayerTrainingTBL, SeasonPlayerTrainingData> {
public:
    static Row<Data> GetTraining(int level, bool bPitcher);
    void Destroy() override;

private:
    bool LoadTraining(int level);

    std::string fileName;
};
