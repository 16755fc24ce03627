#include "ui/gallery/Gallery.h"

#include "foundation/app/AppData.h"
#include "foundation/app/AppMaster.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(Gallery)

void Gallery::OnCreated() {
    AppMaster::Initialize();
    AppData::Initialize();
    MainUI::SettingUI();
}
