#pragma once
#include "foundation/tables/UserSkinListTBL.h"
#include "runtime/ui/Image.h"

// A picture of the lobby skin that the player wears, over what every skin has in common. One that has none shows
// nothing.
class SkinPicture : public Image {
public:
    void Show(SkinType picture) { type = picture; }

protected:
    void OnFrame() override;

private:
    SkinType Current() const;

    SkinType type = SkinType::Max;
    SkinType pressed = SkinType::Max;  // on a button that is held; none, if it looks the same
    SkinType shown = SkinType::Max;
    int shownSkin = 0;

    FIELDS(Image, type, pressed)
};
