/*
 * Starts the engine before a test and takes it down after it, and compares points with a message
 * that says where the point is.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/object/Stage.h"

// The ball game by itself, with the game's tables, at Kite Hill: 99, 122 and 101 metres to the fence.
struct OnField : testing::Test {
    OnField() {
        // A static is set once per process, so the tables are loaded for the first test and shared
        // by the later ones.
        static const bool loaded = [] {
            for (ITable* table : TableRegister::Known()) table->Initialize();
            return true;
        }();
        Engine::Instance::Initialize();
        Engine::Instance::INFO_CONTAINER().stadiumTID = loaded ? 200004 : 0;
    }
    ~OnField() override {
        Engine::Instance::Destroy();
        Stage::Clear();
    }
};

inline testing::AssertionResult IsNear(Vec3 point, Vec3 wanted, float within = 0.01f) {
    if (glm::distance(point, wanted) <= within) return testing::AssertionSuccess();
    return testing::AssertionFailure() << "it is at " << point.x << ", " << point.y << ", " << point.z;
}
