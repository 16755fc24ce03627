#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Text;

// How an account did in the last official championship.
class DashBoardChampionshipRecordUI : public UIBase {
public:
    using ChampionShipInfo = DashBoardManager::ChampionShipInfo;
    // A place on the way through the cup: the tryouts, a round, or the title.
    struct Stop : Record {
        Ref<SceneObject> place, reached;
        Ref<Text> label_Name;

        FIELDS(Record, place, reached, label_Name)
    };

    void Apply(const ChampionShipInfo& info);

    static std::string DateText(const ChampionShipInfo& info);
    static std::string PreliminaryText(const ChampionShipInfo& info);
    static std::string ResultText(const ChampionShipInfo& info);

private:
    static std::string StateText(const ChampionShipInfo& info);
    static std::string RoundText(int roundOf, int rounds);
    void ShowWay(const ChampionShipInfo& info);

    Ref<Text> label_Date, label_ChampionshipTitle, label_PreliminaryRank, label_Result;
    std::vector<Stop> way;  // as many as the largest cup has

    FIELDS(UIBase, label_Date, label_ChampionshipTitle, label_PreliminaryRank, label_Result, way)
};
