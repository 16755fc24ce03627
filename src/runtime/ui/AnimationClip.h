#pragma once
#include <optional>
#include <string>
#include <vector>

#include "runtime/object/Shared.h"
#include "runtime/ui/Motion.h"

// What moves when, from content/animations:
//
//     <clip length="0.18">
//       <track moves="Alpha"><key at="0" value="0"/><key at="0.18" value="1"/></track>
//       <track of="Window" moves="Scale"><key at="0" value="0.96"/><key at="0.18" value="1" ease="Out"/></track>
//       <track of="Light" moves="Glow.strength">…</track>
//       <event at="0.18" calls="OnEvent" value="3"/>
//     </clip>
//
// `of` is a path of names below the player's object; `moves` is a property, or a field of a component that copies it
// each frame. `ease` tells how a value is reached from the one before.
class AnimationClip {
public:
    struct Key {
        float at;
        Vec4 value;
        Motion::Ease ease = Motion::Ease::Linear;
    };
    struct Track {
        std::string of, component, field;
        std::optional<Motion::Property> property;  // none: the field
        std::vector<Key> keys;

        Vec4 At(float time) const;
    };
    // An operation of the player's object. A clip is shared: what is added here is added for all who play it.
    struct Event {
        float at;
        std::string calls;
        int value = 0;
    };

    explicit AnimationClip(std::string_view xml);

    float length = 0;
    std::vector<Track> tracks;
    std::vector<Event> events;
};
