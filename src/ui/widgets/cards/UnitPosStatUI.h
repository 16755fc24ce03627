/*
 * Describes the position slots and the widget that fills them. The slots come from the template;
 * the code here reads the list but never adds to it.
 */
#pragma once
#include "cards/PlayerPosition.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class ClipAnimation;
class PlayerBase;
class Text;

namespace UnitS {
class PosStat : public Record {
public:
    // Chooses both the rating that is looked up and the name that is written.
    PlayerPosition posType = PlayerPosition::Max;
    Ref<Text> txtName, txtStat;
    Ref<SceneObject> go_Effect, go_This;
    Ref<ClipAnimation> ani_Effect;

    // Reads a bare position into posType and leaves the references alone.
    bool Read(std::string_view text);

    FIELDS(Record, posType, txtName, txtStat, go_Effect, go_This, ani_Effect)
};
}  // namespace UnitS

// How well a player fills each position, as a grade.
class UnitPosStatUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& pBase);
    void ApplyStat(const UnitS::PosStat& stat, const PlayerBase& pBase);
    const std::vector<UnitS::PosStat>& stats() const { return mStats; }

private:
    std::vector<UnitS::PosStat> mStats;

    FIELDS(UIBase, mStats)
};
