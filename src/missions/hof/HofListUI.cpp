#include "missions/hof/HofListUI.h"

#include "foundation/AppString.h"
#include "missions/hof/HofListItemUI.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "texts/Achievements.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(HofListUI)

void HofListUI::Init() { unitScollRect->MakeInstancePool(6, 1); }

void HofListUI::Apply(const HofItemList& items, Hof::RecordType recordType,
                      std::vector<std::string> subCategoryStrings) {
    subCategoryStrings.emplace(subCategoryStrings.begin(), AppString::GetString(Texts::allRecords));
    dropdown_Filter->SetValue(0);
    dropdown_Filter->SetOptions(subCategoryStrings);
    Refresh(items, recordType);
}

void HofListUI::Refresh(const HofItemList& items, Hof::RecordType recordType) {
    unitScollRect->RemoveAll();
    for (int place = 0; auto* item : items) {
        auto itemUI = unitScollRect->AddItem<HofListItemUI>();
        itemUI->object().name = Format("Record{0}", place++);
        itemUI->Apply(*item, recordType);
    }
    unitScollRect->ResetPosition();
}
