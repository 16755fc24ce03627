#pragma once
#include <span>

#include "cardviews/teamdeck/StatUnitUITemplate.h"
#include "ui/style/ColorUnit.h"

class PlayerBase;
class StatUnit;
class Text;
namespace MyClub {
struct TeamHeadCoachStat;
}

// A bonus as a row of cells, one for each rating that is shown. Ratings beyond its cells are left out.
class BuffStatItemUI : public UIBase {
public:
    using Stats = std::span<const PlayerStat>;
    static Stats AllStats();
    static StatUnitUITemplate::StatKind GetStatKind(PlayerStat stat);

    void Init() override;
    void Reset(bool isPitcher);
    void Apply(const StatUnit& bonus, Stats stats = AllStats());
    void Apply(const MyClub::TeamHeadCoachStat& target, Stats stats);
    void Apply(PlayerBase& card, Stats stats, int order);  // what the head coach adds to him

private:
    template <class ValueOf>
    void ShowValues(Stats stats, bool withTitles, ValueOf valueOf);
    void ApplyPlayer(const PlayerBase& card);
    void ShowTarget(std::string_view name, ColorUnit::State mark);

    Ref<SceneObject> unitStatParent, addStatTemplate;
    int unitStatCount = 0;
    std::vector<Ref<StatUnitUITemplate>> manualStatUIs;  // in place of made ones
    Ref<Text> text_Target, text_YearXPlayerName, text_Position;
    Ref<UISprite> image_Target, image_Bg, image_GradeIcon;
    std::vector<Ref<StatUnitUITemplate>> statUnitUIs;

    FIELDS(UIBase, unitStatParent, addStatTemplate, unitStatCount, manualStatUIs, text_Target, text_YearXPlayerName,
           text_Position, image_Target, image_Bg, image_GradeIcon)
};
