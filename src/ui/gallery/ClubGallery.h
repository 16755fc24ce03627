#pragma once
#include <functional>
#include <string>

#include "runtime/object/SceneObject.h"

class UnitScrollRectUI;

// The club's screens to which no road leads, with a club that is made up: tools/gallery club. Each says in its own file
// how it is shown. A box opens itself; anything else is made on the stage, which is emptied for each:
//
//     static const bool shown = ClubGallery::Add("Pick cards", [](const Ref<SceneObject>& stage) { … });
class ClubGallery : public Component {
public:
    using Show = std::function<void(const Ref<SceneObject>& stage)>;
    static bool Add(std::string name, Show show);

protected:
    void OnStarted() override;

private:
    void Open(const Show& show);
    void OnClickBack();

    Ref<UnitScrollRectUI> entries;
    Ref<SceneObject> stage, go_Back;

    FIELDS(Component, entries, stage, go_Back)
    METHODS(OnClickBack)
};
