#pragma once
#include "account/UserSkinTimeTBL.h"
#include "runtime/object/Record.h"
#include "runtime/object/Ref.h"

class LayoutRect;
class UnitTextureBlend;

// A picture behind the lobby that follows the time of day: one blends into the next.
class LobbySky : public Record {
public:
    // Begins with what the lobby showed last, in another run perhaps. The theme that the player's lobby wears may bring
    // pictures of its own.
    void Show();
    void Follow();  // each frame
    bool isNight() const { return shown == SkinTime::Night; }
    Ref<LayoutRect> rect() const;

private:
    void Load(SkinTime time);

    Ref<UnitTextureBlend> blender;
    std::vector<std::string> pictures;  // by SkinTime; only what is seen is loaded
    SkinTime shown = SkinTime::Max;

    FIELDS(Record, blender, pictures)
};
