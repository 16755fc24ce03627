#include "gallery/GalleryHand.h"

#include "cards/PlayerFactory.h"
#include "cardviews/card/UnitCardUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(GalleryHand)

void GalleryHand::OnStarted() {
    // From far apart in the league, so that no two come from one club.
    auto designs = PlayerTBL::GetDatas();
    size_t shown = 0, at = 7;
    for (size_t i = 0; i < large.size(); ++i)
        for (auto& design : designs)
            if (design.cardKindTID == int(i + 1) && (++at % 11) == 0) {
                large[i]->Apply(PlayerFactory::BuildNewCard(design.cardTID));
                break;
            }
    for (size_t i = 13; shown < small.size() && i < designs.size(); i += 57)
        small[shown++]->Apply(PlayerFactory::BuildNewCard(designs[i].cardTID));
}
