# Compiler, linker and cache: the same for everybody, so that a second clone builds from the first one's cache.
option(REXBALL_TESTS "Build the tests" OFF)
option(REXBALL_WIDE_GROUPS "Compile many files at once: less work for a whole build, more for one changed file" ON)
set(BYTES_IN_A_GROUP 200000)
if(NOT REXBALL_WIDE_GROUPS)
    set(BYTES_IN_A_GROUP 50000)
endif()
set(OPTIMISED src/runtime/base/Vectors.cpp)  # in every build
set(ALONE ${OPTIMISED}
          src/runtime/draw/desktop/WindowManager.cpp src/runtime/driver/display/ReadLate.cpp)  # X11 takes our names
set_source_files_properties(${OPTIMISED} PROPERTIES COMPILE_OPTIONS "-O2;-fno-sanitize=all" SKIP_PRECOMPILE_HEADERS ON)
include_directories(${CMAKE_SOURCE_DIR} ${CMAKE_BINARY_DIR})

find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER
        ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_INODECACHE=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

# Ninja runs two jobs more than there are cores: room to make content while everything compiles. Each compiler takes up
# to 1.3 GB of memory, so a small machine runs fewer at once.
cmake_host_system_information(RESULT cores QUERY NUMBER_OF_LOGICAL_CORES)
cmake_host_system_information(RESULT megabytes QUERY TOTAL_PHYSICAL_MEMORY)
math(EXPR compilers "${megabytes} / 1200 + 1")
if(compilers GREATER cores)
    set(compilers ${cores})
endif()
set_property(GLOBAL PROPERTY JOB_POOLS compilers=${compilers})
set(CMAKE_JOB_POOL_COMPILE compilers)

find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# Warnings are for who changes the code, and errors there. Whoever plays or only runs the tests needs none: the compiler
# has false alarms too, which come and go with its version and with what is compiled together.
set(WARNINGS -w)
if(NOT REXBALL_WIDE_GROUPS)
    set(WARNINGS -Wall -Wextra -Wno-unused-parameter -Wno-missing-field-initializers -Woverloaded-virtual)
endif()

# The game computes the same on every machine: no fused multiplications, no fast maths.
add_compile_options(-ffp-contract=off -ffile-prefix-map=${CMAKE_SOURCE_DIR}=. -ftrack-macro-expansion=0
                    ${WARNINGS} -Wno-subobject-linkage)  # it takes the files of a group for headers
# Tests play whole evenings, so their builds are optimised as far as a debugger still follows. The lines for crash
# reports take most of a program. They are packed, but not where it is linked again all the time.
set(CMAKE_CXX_FLAGS_DEBUG "-Og -g1")
set(CMAKE_CXX_FLAGS_RELEASE "-O2 -g1 -gz")
if(REXBALL_WIDE_GROUPS)
    string(APPEND CMAKE_CXX_FLAGS_DEBUG " -gz")
    # Up to so many kilobytes the compiler doesn't stop to tidy up, which takes it a fifteenth of its time.
    add_compile_options("SHELL:--param ggc-min-heapsize=600000")
else()
    add_compile_options(-Werror)
endif()
if(CMAKE_BUILD_TYPE STREQUAL "Debug")
    add_compile_options(-fsanitize=address,undefined -fno-sanitize=null,alignment -fno-sanitize-recover=undefined)
    # Without relocations a test starts in half the time.
    add_link_options(-fsanitize=address,undefined -no-pie)
endif()

# Code calls texts by their names: texts/Shop.h has those of UIString/Shop.csv. A header stays as it is while its names
# do, so other words in a text compile nothing.
function(add_text_names)
    set(tables)
    foreach(table String UIString AppStringTBL TranslatedString)
        set(path ${CMAKE_SOURCE_DIR}/content/tables/${table})
        file(GLOB files CONFIGURE_DEPENDS ${path}.csv ${path}/*.csv)
        list(APPEND tables ${files})
    endforeach()
    set(headers ${tables})
    list(TRANSFORM headers REPLACE ".*/(.*)\\.csv" "${CMAKE_BINARY_DIR}/texts/\\1.h")
    list(REMOVE_DUPLICATES headers)
    file(MAKE_DIRECTORY ${CMAKE_BINARY_DIR}/texts)
    set(script ${CMAKE_SOURCE_DIR}/cmake/TextNames.py)
    add_custom_command(
        OUTPUT ${headers} COMMAND /usr/bin/python3 -B ${script} ${CMAKE_BINARY_DIR}/texts ${tables}
        DEPENDS ${script} ${tables} COMMENT "Naming texts" VERBATIM)
    add_custom_target(texts DEPENDS ${headers})
endfunction()

# The names of packets by their ids, as src/protocol/packets/ has them, for src/net/wire/PacketIds.cpp.
function(add_packet_names)
    file(GLOB headers CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/protocol/packets/*.h)
    set(names ${CMAKE_BINARY_DIR}/net/wire/PacketNames.h)
    file(MAKE_DIRECTORY ${CMAKE_BINARY_DIR}/net/wire)
    set(script ${CMAKE_SOURCE_DIR}/cmake/PacketNames.py)
    add_custom_command(
        OUTPUT ${names} COMMAND /usr/bin/python3 -B ${script} ${names} ${headers}
        DEPENDS ${script} ${headers} COMMENT "Naming packets" VERBATIM)
    add_custom_target(packets DEPENDS ${names})
    add_dependencies(net packets)
endfunction()

# Device::AppVersion, in a file of its own.
function(add_version)
    set(file ${CMAKE_BINARY_DIR}/Version.cpp)
    add_custom_target(version COMMAND ${CMAKE_SOURCE_DIR}/cmake/Version.sh ${file} BYPRODUCTS ${file} VERBATIM)
    set_source_files_properties(${file} PROPERTIES GENERATED ON SKIP_PRECOMPILE_HEADERS ON)
    target_sources(runtime PRIVATE ${file})
    add_dependencies(runtime version)
endfunction()

# Gives a target the precompiled prefix that all of the game shares.
function(share_prefix target)
    target_include_directories(${target} PRIVATE ${CMAKE_SOURCE_DIR}/src)
    target_precompile_headers(${target} REUSE_FROM runtime)
    target_compile_options(${target} PRIVATE -fpch-preprocess -Winvalid-pch)
    add_dependencies(${target} texts)
endfunction()

# For what waits for people or the disk: a fifth less work for the compiler.
function(compile_quickly target)
    target_compile_options(${target} PRIVATE $<$<CONFIG:Release>:-O1>)
endfunction()

# Writes the groups of a folder: the files and folders that it holds in their order, in parts of one size.
function(write_groups folder)
    set(all 0)
    foreach(whole IN LISTS held_${folder})
        math(EXPR all "${all} + ${bytes_${whole}}")
    endforeach()
    math(EXPR last "${all} / ${BYTES_IN_A_GROUP}")
    set(before 0)
    foreach(whole IN LISTS held_${folder})
        math(EXPR group "(${before} + ${bytes_${whole}} / 2) * (${last} + 1) / ${all}")
        math(EXPR before "${before} + ${bytes_${whole}}")
        string(APPEND group_${group} "${text_${whole}}")
    endforeach()
    foreach(group RANGE ${last})
        set(file ${CMAKE_BINARY_DIR}/groups/${folder}/${group}.cpp)
        file(CONFIGURE OUTPUT ${file} CONTENT "${group_${group}}")
        list(APPEND sources ${file})
    endforeach()
    set(sources ${sources} PARENT_SCOPE)
endfunction()

# Every source below a folder, compiled in groups: most of a small file's time goes into its headers. A folder that fits
# into a group stays together, in a wide one with all below it. A larger one is cut into equal parts, so that a new file
# leaves nearly all other groups, and their places in the cache, as they are. Names that are local to a file must be
# unique in its area.
function(grouped_sources result root)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "" EXCEPT)
    file(GLOB_RECURSE files CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} ${CMAKE_SOURCE_DIR}/${root}/*.cpp)
    set(sources ${files})
    list(REMOVE_ITEM files "" ${arg_EXCEPT} ${ALONE})
    list(REMOVE_ITEM sources "" ${arg_EXCEPT} ${files})
    foreach(file IN LISTS files)
        file(SIZE ${CMAKE_SOURCE_DIR}/${file} bytes_${file})
        cmake_path(GET file PARENT_PATH folder)
        math(EXPR bytes_${folder} "0${bytes_${folder}} + ${bytes_${file}}")
        while(folder AND REXBALL_WIDE_GROUPS)
            cmake_path(GET folder PARENT_PATH folder)
            math(EXPR bytes_${folder} "0${bytes_${folder}} + ${bytes_${file}}")
        endwhile()
    endforeach()

    set(folders)
    foreach(file IN LISTS files)
        set(whole ${file})
        cmake_path(GET file PARENT_PATH folder)
        while(REXBALL_WIDE_GROUPS AND NOT folder STREQUAL root AND "${bytes_${folder}}" LESS BYTES_IN_A_GROUP)
            set(whole ${folder})
            cmake_path(GET folder PARENT_PATH folder)
        endwhile()
        string(APPEND text_${whole} "#include \"${file}\"\n")
        list(APPEND folders ${folder})
        list(APPEND held_${folder} ${whole})
    endforeach()
    list(REMOVE_DUPLICATES folders)

    foreach(folder IN LISTS folders)
        list(REMOVE_DUPLICATES held_${folder})
        write_groups(${folder})
    endforeach()
    set(${result} ${sources} PARENT_SCOPE)
endfunction()

# What only the gallery shows: its own folder, and what an area shows there, in files that are named so.
file(GLOB_RECURSE GALLERY_SOURCES CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} src/gallery/*.cpp src/*Gallery*.cpp
     src/*Exhibit.cpp src/*Exhibits.cpp)
list(REMOVE_DUPLICATES GALLERY_SOURCES)

# An area is every source below src/NAME: a new file needs no entry anywhere.
function(add_area name)
    grouped_sources(sources src/${name} EXCEPT ${GALLERY_SOURCES})
    if(NOT sources)
        return()
    endif()
    add_library(${name} OBJECT ${sources})
    target_link_libraries(${name} PUBLIC libraries)
    if(name IN_LIST PATIENT)
        compile_quickly(${name})
    endif()
    if(name STREQUAL "runtime")
        target_include_directories(runtime PUBLIC ${CMAKE_SOURCE_DIR}/src)
        target_precompile_headers(runtime PRIVATE ${CMAKE_SOURCE_DIR}/src/runtime/Prefix.h)
        target_compile_options(runtime PRIVATE -fpch-preprocess -Winvalid-pch)
    else()
        share_prefix(${name})
    endif()
    set(GAME_OBJECTS ${GAME_OBJECTS} ${name} PARENT_SCOPE)
endfunction()

# The gallery is the whole game and what is on show: `tools/gallery` and the tests have it, a player's game doesn't.
function(add_gallery)
    add_library(gallery OBJECT EXCLUDE_FROM_ALL ${GALLERY_SOURCES})
    set_target_properties(gallery PROPERTIES UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 12)
    target_link_libraries(gallery PUBLIC libraries)
    compile_quickly(gallery)
    share_prefix(gallery)
    add_executable(rexball-gallery EXCLUDE_FROM_ALL src/main.cpp)
    target_link_libraries(rexball-gallery PRIVATE ${GAME_OBJECTS} gallery)
    share_prefix(rexball-gallery)
endfunction()
