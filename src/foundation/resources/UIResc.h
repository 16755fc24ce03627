#pragma once
#include <string>

#include "runtime/object/Ref.h"

class SceneObject;

// Names the template of a screen: by its number in AssetBundleLoadTBL, or by its folder and name.
struct UIResc {
    explicit UIResc(int tID) : uiTID(tID) {}
    UIResc(std::string contents, std::string name) : uiContents(std::move(contents)), uiName(std::move(name)) {}
    UIResc(std::string contents, std::string path, std::string name)
        : uiContents(std::move(contents)), uiPath(std::move(path)), uiName(std::move(name)) {}

    int uiTID = -1;
    std::string uiContents, uiPath, uiName;

    // The template itself, asleep, to be cloned; none when it is missing.
    Ref<SceneObject> GetObject() const;
};
