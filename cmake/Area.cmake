include(${CMAKE_CURRENT_LIST_DIR}/Batches.cmake)

# An area of the code: a library that sees only the areas it names, so an include against the grain doesn't compile.
#
#     add_area(framework FOLDERS framework SEES engine)
#
# Each area gets an include folder of its own with links to its source folders. `SEES` hands on what those areas see.
# They are object libraries, because a static one drops files that nothing refers to, and the class registrations
# in them. A file whose name ends with "Main.cpp" starts a program and is no part of the library.
function(add_area name)
    cmake_parse_arguments(AREA "" "" "FOLDERS;SEES;LIBRARIES" ${ARGN})
    set(includes ${CMAKE_BINARY_DIR}/areas/${name})
    set(sources)
    foreach(folder ${AREA_FOLDERS})
        cmake_path(GET folder PARENT_PATH parent)
        file(MAKE_DIRECTORY ${includes}/${parent})
        file(CREATE_LINK ${CMAKE_SOURCE_DIR}/src/${folder} ${includes}/${folder} SYMBOLIC)
        sources_below(found ${CMAKE_SOURCE_DIR}/src ${folder})
        list(APPEND sources ${found})
    endforeach()

    # Objects of an object library don't travel through others, so programs collect them, and the rest, from lists.
    set(objects)
    if(sources)
        set(objects $<TARGET_OBJECTS:${name}_area>)
    endif()
    set(libraries ${AREA_LIBRARIES})
    add_what_areas_bring(${AREA_SEES})
    set_property(GLOBAL PROPERTY includes_of_${name} ${includes})
    set_property(GLOBAL PROPERTY objects_of_${name} ${objects})
    set_property(GLOBAL PROPERTY libraries_of_${name} ${libraries})

    if(sources)
        add_library(${name}_area OBJECT ${sources})
        target_include_directories(${name}_area PRIVATE ${includes})
        target_link_libraries(${name}_area PRIVATE ${libraries})
        precompile_headers(${name}_area)
    endif()
endfunction()

# The standard library's headers, which nearly every batch reads, are read once for all areas. They never change, so
# nothing of our own belongs here.
function(precompile_headers target)
    get_property(first GLOBAL PROPERTY has_precompiled_headers)
    if(first)
        target_precompile_headers(${target} REUSE_FROM ${first})
    elseif(TAMBREL_BATCHES)
        target_precompile_headers(${target} PRIVATE <algorithm> <array> <atomic> <chrono> <cmath> <filesystem> <functional>
            <map> <memory> <mutex> <optional> <set> <sstream> <string> <thread> <unordered_map> <variant> <vector>
            <glm/gtc/quaternion.hpp> <glm/mat4x4.hpp>)
        set_property(GLOBAL PROPERTY has_precompiled_headers ${target})
    endif()
endfunction()

# A program made of some areas, all that they see, and sources of its own.
#
#     add_program(tambrel AREAS app SOURCES app/GameMain.cpp)
function(add_program name)
    cmake_parse_arguments(PROGRAM "" "" "AREAS;SOURCES" ${ARGN})
    set(includes)
    set(objects)
    set(libraries)
    add_what_areas_bring(${PROGRAM_AREAS})
    add_executable(${name} ${PROGRAM_SOURCES} ${objects})
    target_include_directories(${name} PRIVATE ${includes})
    target_link_libraries(${name} PRIVATE ${libraries})
endfunction()

# Adds to the caller's `includes`, `objects` and `libraries`.
macro(add_what_areas_bring)
    foreach(kind includes objects libraries)
        foreach(area ${ARGN})
            get_property(more GLOBAL PROPERTY ${kind}_of_${area})
            list(APPEND ${kind} ${more})
        endforeach()
        list(REMOVE_DUPLICATES ${kind})
    endforeach()
endmacro()
