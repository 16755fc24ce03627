#pragma once
#include "engine/field/MeshAttribute.h"
#include "runtime/object/Component.h"

// Marks what an object of the stadium is made of.
class Attribute : public Component {
public:
    MeshAttribute m_MeshAttrib = MeshAttribute::NN_Normal;
    int targetID = 0;

    FIELDS(Component, m_MeshAttrib, targetID)
};
