#pragma once
#include "cards/PlayerStat.h"
#include "club/growth/results/GrowthShowUI.h"
#include "runtime/object/Record.h"

class PlayerBase;
class Text;

// What came of a training, or of an upgrade.
class PlayerTrainingResultEffectBoxUI : public GrowthShowUI {
public:
    class StatUI : public Record {
    public:
        void Apply(std::string_view name, int value);

    private:
        Ref<Text> label_StatName, label_StatValue;

        FIELDS(Record, label_StatName, label_StatValue)
    };

    // None without a card.
    static Ref<PlayerTrainingResultEffectBoxUI> Open(const Shared<PlayerBase>& card, PlayerDetailStat trained);
    static Ref<PlayerTrainingResultEffectBoxUI> Open(const Shared<PlayerBase>& upgraded);

private:
    static Ref<PlayerTrainingResultEffectBoxUI> OpenForm(const Shared<PlayerBase>& card, bool isUpgrade);

    Ref<SceneObject> go_Training, go_Upgrade;
    StatUI uiTrained, uiOverall;
    std::vector<StatUI> uiStats;
    Ref<Text> label_StatDesc;

    FIELDS(GrowthShowUI, go_Training, go_Upgrade, uiTrained, uiOverall, uiStats, label_StatDesc)
};
