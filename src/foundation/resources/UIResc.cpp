/*
 * Takes folder and name from the table row when uiTID is above 0 and has one, otherwise from the
 * constructor's strings; with no name there is nothing to load.
 */
#include "foundation/resources/UIResc.h"

#include "foundation/resources/AssetManager.h"
#include "foundation/tables/AssetBundleLoadTBL.h"
#include "runtime/object/SceneObject.h"

Ref<SceneObject> UIResc::GetObject() const {
    auto row = uiTID > 0 ? AssetBundleLoadTBL::GetData(uiTID) : nullptr;
    auto& contents = row ? row->bundleName : uiContents;
    auto& name = row ? row->path : uiName;
    if (name.empty()) return {};
    auto found = AssetManager::LoadAssetRes<Template>(contents, uiPath, name);
    return found ? &found->root() : nullptr;
}
