#pragma once
#include "cards/PlayerBaseList.h"
#include "cardviews/teamdeck/BuffStatItemUI.h"

namespace MyClub {
class TeamHeadCoach;
}

// What a head coach adds, as a table: a row for each group of players that he helps, or for each card.
class BuffStatTableUI : public UIBase {
public:
    void Init() override;
    void Apply(const MyClub::TeamHeadCoach* coach, bool isPrefer);  // without one, the rows are empty
    void Apply(const PlayerList& cards, BuffStatItemUI::Stats shownStats);

private:
    void ShowTitles();

    bool isPitcher = false;
    std::vector<Ref<Text>> text_Titles;
    std::vector<PlayerStat> stats;  // of the columns
    Ref<SceneObject> statItemUIParent, itemTemplate;
    int itemCount = 0;
    std::vector<Ref<BuffStatItemUI>> statItemUIs;

    FIELDS(UIBase, isPitcher, text_Titles, stats, statItemUIParent, itemTemplate, itemCount)
};
