#pragma once
#include <functional>
#include <vector>

#include "runtime/object/Ref.h"

class SceneObject;

namespace Match {
// The ball game rules on a tag as the ball comes, when the runner may be some metres away. What is said and shown of it
// waits until the glove is seen on him.
class TagCall {
public:
    static void Make(std::function<void()> call);  // at once, where no glove is on its way
    static bool isOn();                            // it is awaited, or still to be read
    static void Finish();

    void Step();

private:
    void Announce();

    std::vector<std::function<void()>> calls;
    Ref<SceneObject> tagger;
    float waited = 0, unread = 0;  // seconds
};
}  // namespace Match
