#pragma once
#include "ui/locks/ContentsLockUI.h"

class ColumnGroup;
class Graphic;
class Image;
class Text;
namespace ContentsLock {
struct LockData;
}

// The lock that lies over what is still closed.
class ContentsLockRC : public UIBase {
public:
    void Apply(const ContentsLockUI& options);
    void Refresh();
    void ForceLock(bool isLock);
    bool IsLockWithForced() const;

private:
    void Align(const ContentsLockUI& options);
    std::string GetText(const ContentsLock::LockData& lock) const;

    Ref<Graphic> image_Block;  // takes the touches
    Ref<Image> image_Icon;
    Ref<SceneObject> image_Round;  // behind the text
    Ref<Text> text_Desc;
    Ref<ColumnGroup> contents;
    int contentsID = 0;
    ContentsLock::LockUIType lockUIType{};
    bool includeSystemLock = false, isForceLock = false;

    FIELDS(UIBase, image_Block, image_Icon, image_Round, text_Desc, contents)
};
