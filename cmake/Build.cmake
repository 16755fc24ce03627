# Compiler, linker and cache: the same for everybody, so that a second clone builds from the first one's cache.
option(REXBALL_TESTS "Build the tests" OFF)
option(REXBALL_BENCH "Build the benchmarks" OFF)

find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER
        ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_INODECACHE=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# The game computes the same on every machine: no fused multiplications, no fast maths.
add_compile_options(-ffp-contract=off -ffile-prefix-map=${CMAKE_SOURCE_DIR}=. -ftrack-macro-expansion=0
                    -Wall -Wextra -Wno-unused-parameter -Wno-missing-field-initializers -Woverloaded-virtual)
set(CMAKE_CXX_FLAGS_DEBUG "-O0 -g1")
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -g1")
if(CMAKE_BUILD_TYPE STREQUAL "Debug")
    add_compile_options(-Werror -fsanitize=address,undefined -fno-sanitize=null,alignment -fno-sanitize-recover=undefined)
    # Without relocations a test starts in half the time.
    add_link_options(-fsanitize=address,undefined -no-pie)
endif()

# Gives a target the precompiled prefix that all of the game shares.
function(share_prefix target)
    target_include_directories(${target} PRIVATE ${CMAKE_SOURCE_DIR}/src)
    target_precompile_headers(${target} REUSE_FROM runtime)
    target_compile_options(${target} PRIVATE -fpch-preprocess -Winvalid-pch)
endfunction()

# An area is every source below src/NAME: a new file needs no entry anywhere.
function(add_area name)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/${name}/*.cpp)
    if(NOT sources)
        return()
    endif()
    add_library(${name} OBJECT ${sources})
    target_link_libraries(${name} PUBLIC libraries)
    if(name STREQUAL "runtime")
        target_include_directories(runtime PUBLIC ${CMAKE_SOURCE_DIR}/src)
        target_precompile_headers(runtime PRIVATE ${CMAKE_SOURCE_DIR}/src/runtime/Prefix.h)
        target_compile_options(runtime PRIVATE -fpch-preprocess -Winvalid-pch)
    else()
        share_prefix(${name})
    endif()
    set(GAME_OBJECTS ${GAME_OBJECTS} ${name} PARENT_SCOPE)
endfunction()
