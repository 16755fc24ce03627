/*
 * Draws the two lists of the substitution screen and has the comparison between them refreshed
 * from the same cache. Both lists reuse their rows: a fill sets the count of used rows to zero,
 * takes rows one by one and finally hides those left over. Taps on rows go out through the two
 * select actions, which must be set before the lists are filled.
 */
#include "match/screens/change/GamePlayerChangeBodyUI.h"

#include "cards/utility/PlayerUtility.h"
#include "foundation/resources/UIResc.h"
#include "match/screens/change/GamePlayerChangeCompareUI.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(GamePlayerChangeBodyUI)

GamePlayerChangeItem& GamePlayerChangeBodyUI::List::Add(const Ref<SceneObject>& root) {
    // A row is created only when all existing ones are taken. With 5 rows made and 3 used, the
    // next call reuses the row at index 3.
    if (used == items.size())
        items.push_back(MakeUI<GamePlayerChangeItem>(root, UIResc("GamePlay", "GamePlayerChangeItem")));
    items[used]->SetActive(true);
    return *items[used++];
}

void GamePlayerChangeBodyUI::List::HideRest() {
    for (size_t i = used; i < items.size(); ++i) items[i]->SetActive(false);
}

void GamePlayerChangeBodyUI::Apply(const Match::ChangeCache& cache, bool isFirstTab) {
    ApplyLineup(cache, isFirstTab);
    ApplyBench(cache);
    compareUI->Refresh(cache);
}

void GamePlayerChangeBodyUI::ApplyLineup(const Match::ChangeCache& cache, bool isFirstTab) {
    const auto& lines = cache.changeMgr().mainPlayers;
    lineup.used = 0;
    for (size_t line = 0; line < lines.size(); ++line) {
        const Match::PlayerChangeData& data = lines[line];
        if (!data.isValid() || (line == 0) != isFirstTab) continue;
        const bool isRunner = cache.isOffense() && line > 0;
        GamePlayerChangeItem& item = lineup.Add(go_Lineup);
        item.Apply(data, isRunner ? Format("{0}B", line) : Manage::Utility::GetPositionNameENG(data.position()));
        item.ApplySelectState(cache, cache.isChangeable());
        // Reused rows keep their old action, so it is replaced here; on the first tab it becomes
        // empty.
        item.onSelectPlayer = isFirstTab ? decltype(onSelectMainPlayer)() : onSelectMainPlayer;
    }
    lineup.HideRest();
}

void GamePlayerChangeBodyUI::ApplyBench(const Match::ChangeCache& cache) {
    const Match::ChangeManager& sheet = cache.changeMgr();
    bench.used = 0;
    for (auto& data : cache.isPitcherOut() ? sheet.subPitchers : sheet.subBatters) {
        if (sheet.IsChangedPlayer(data.cardTID())) continue;
        GamePlayerChangeItem& item = bench.Add(go_Bench);
        item.Apply(data, cache.isPitcherOut() ? Manage::Utility::GetPositionNameENG(data.position())
                                              : Manage::Utility::GetPositionNameENG(data.cardTID()));
        // The bench dims the others as soon as someone is chosen to come in.
        item.ApplySelectState(cache, cache.dstData.isValid());
        item.onSelectPlayer = onSelectSubPlayer;
    }
    bench.HideRest();
    UIUtil::SetActive(go_EmptyBench, bench.used == 0);
}
