#include "lobby/shop/screens/ShopTagUI.h"

#include "facts/shop/ShopTables.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ShopTagUI)

void ShopTagUI::Apply(int tagTID) {
    auto tag = ShopTagTBL::GetData(tagTID);
    SetActive(bool(tag));
    if (!tag) return;
    UIUtil::SetColor(imgTabBG, tag->backColorID);
    UIUtil::SetColor(txtTagName, tag->nameColorID);
    UIUtil::SetText(txtTagName, tag->name);
}
