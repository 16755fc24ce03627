#pragma once
#include "foundation/AppString.h"
#include "runtime/base/Format.h"
#include "runtime/ui/Touches.h"
#include "ui/ToolTipRC.h"

// Explains the element it stands on while the pointer is there.
class ToolTipUI : public Component, public PointerTarget {
public:
    using Pivot = ToolTipRC::Pivot;

    void Init();
    void Apply(int tID, Pivot pivot);
    void SetString(std::string_view text);
    template <class... Args>
    void SetString(int tID, const Args&... args) {
        SetString(Format(AppString::GetString(tID), args...));
    }
    void SetPivot(Pivot pivot);

    void OnPointerEnter(const Pointer&) override;
    void OnPointerExit(const Pointer&) override { OnHidden(); }
    bool OnPointerDown(const Pointer&) override { return true; }

protected:
    void OnCreated() override;
    void OnHidden() override;

private:
    Ref<ToolTipRC> rc;
    bool awakeInit = true;
    int stringTID = 0;
    Pivot pivot = Pivot::LeftTop;

    FIELDS(Component, awakeInit, stringTID, pivot)
};
