#pragma once
#include <cstdint>
#include <vector>

// Handles whose textures are gone: the renderer frees them at its next frame.
std::vector<uint32_t>& DeadTextures();
