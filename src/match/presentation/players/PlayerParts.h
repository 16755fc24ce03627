#pragma once
#include <array>
#include <vector>

#include "cards/tables/PartsTypes.h"
#include "engine/core/EngineTypes.h"
#include "runtime/object/Ref.h"

class Rig;
class SceneObject;
struct PartsSource;

// All that one player may wear in a match. It is built once; a change of role only shows and hides.
class PlayerParts {
public:
    using Position = Engine::E_PLAYER_POSITION;
    enum class PartsRole {
        none = -1,
        common,
        offense,
        batter,
        runner,
        defense,
        pitcher,
        infielder,
        infielder_1B,
        outfielder,
        catcher
    };
    struct PartsUnit {
        partsType type = partsType::total;
        int tID = -1;
        Ref<SceneObject> gObj;

        bool isActive() const;
        void SetActive(bool value) const;
    };

    static uint32_t MakePartsFlag(Position position);  // a bit for each PartsRole
    static PartsRole TransPartsRole(partsType type);

    // Only the first call builds. Without rows in the tables he gets nothing.
    void Initialize(const PartsSource& src, bool leftHand, Position playerRole, SceneObject& playerObject);

    void SwitchPartsRole(Position role, bool isLeftHand);
    void ActiveParts(partsType type, bool active);
    void BatActive(bool isLeftHand);
    void SwitchBatter2Runner();
    void BothHandEquip(bool isBatter);  // nothing in his hands, for a cut
    // Without `active` a catcher is not drawn, so that a camera can look past him.
    void ExceptActiveParts_Camera(Position role, bool isLeftHand, bool active);

    Ref<SceneObject> Find(partsType type) const;  // what he has of that kind, shown or not
    Ref<SceneObject> BatObject(bool isLeftHand) const {
        return Find(isLeftHand ? partsType::b_batR : partsType::b_batL);
    }
    bool IsActive(partsType type) const;
    bool holdsBat() const { return IsActive(partsType::b_batL) || IsActive(partsType::b_batR); }

private:
    void Build(Rig& target, const PartsSource& src);
    void Switch(const PartsUnit& variant);

    std::vector<PartsUnit> list;  // one of each kind: of trousers and helmets the present variant
    std::array<PartsUnit, 3> pants;
    std::array<PartsUnit, 2> helmets;
};
