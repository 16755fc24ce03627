#pragma once
#include "match/rules/change/ChangeManager.h"
#include "match/screens/change/ChangeCache.h"
#include "match/screens/change/GamePlayerChangeItem.h"
#include "ui/UIBase.h"

class GamePlayerChangeCompareUI;
class GamePlayerChangeItem;

// Those in the game at the left, the bench at the right, and the two who are chosen between them.
class GamePlayerChangeBodyUI : public UIBase {
public:
    Action<const Match::PlayerChangeData&> onSelectMainPlayer, onSelectSubPlayer;

    // On the first tab it is the batter or the pitcher who goes out.
    void Apply(const Match::ChangeCache& cache, bool isFirstTab);

private:
    void ApplyLineup(const Match::ChangeCache& cache, bool isFirstTab);
    void ApplyBench(const Match::ChangeCache& cache);

    struct List {
        GamePlayerChangeItem& Add(const Ref<SceneObject>& root);
        void HideRest();

        std::vector<Ref<GamePlayerChangeItem>> items;
        size_t used = 0;
    };
    List lineup, bench;
    Ref<SceneObject> go_Lineup, go_Bench;
    Ref<GamePlayerChangeCompareUI> compareUI;
    Ref<SceneObject> go_EmptyBench;

    FIELDS(UIBase, go_Lineup, go_Bench, compareUI, go_EmptyBench)
};
