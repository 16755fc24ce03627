#include "cardviews/teamdeck/BuffStatTableUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(BuffStatTableUI)

void BuffStatTableUI::Init() {
    if (!statItemUIs.empty()) return;
    for (int i = 0; i < itemCount; ++i)
        statItemUIs.push_back(MakeUIWithPrefab<BuffStatItemUI>(statItemUIParent, itemTemplate));
    ShowTitles();
}

void BuffStatTableUI::ShowTitles() {
    for (size_t i = 0; i < std::min(stats.size(), text_Titles.size()); ++i)
        UIUtil::SetText(text_Titles[i], Manage::Utility::GetStatName(stats[i]));
}

void BuffStatTableUI::Apply(const MyClub::TeamHeadCoach* coach, bool isPrefer) {
    Init();
    for (auto& row : statItemUIs) row->Reset(isPitcher);
    if (!coach) return;
    auto& effect = isPrefer ? coach->preferStat : coach->nonPreferStat;
    auto& targets = isPitcher ? effect.pitcherStats : effect.batterStats;
    for (size_t i = 0; i < std::min(targets.size(), statItemUIs.size()); ++i) statItemUIs[i]->Apply(targets[i], stats);
}

void BuffStatTableUI::Apply(const PlayerList& cards, BuffStatItemUI::Stats shownStats) {
    Init();
    stats.assign(shownStats.begin(), shownStats.end());
    ShowTitles();
    for (size_t i = 0; i < statItemUIs.size(); ++i) {
        statItemUIs[i]->SetActive(i < cards.size());
        if (i < cards.size() && cards[i]) statItemUIs[i]->Apply(*cards[i], stats, int(i));
    }
}
