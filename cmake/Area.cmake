# An area of the code: a library that sees only the areas it names, so an include against the grain doesn't compile.
#
#     add_area(framework FOLDERS framework SEES engine)
#
# Each area gets an include folder of its own with links to its source folders. `SEES` hands on what those areas see.
# They are object libraries, because a static one drops files that nothing refers to, and the class registrations
# in them.
function(add_area name)
    cmake_parse_arguments(AREA "" "" "FOLDERS;SEES;LIBRARIES" ${ARGN})
    set(includes ${CMAKE_BINARY_DIR}/areas/${name})
    set(sources)
    foreach(folder ${AREA_FOLDERS})
        cmake_path(GET folder PARENT_PATH parent)
        file(MAKE_DIRECTORY ${includes}/${parent})
        file(CREATE_LINK ${CMAKE_SOURCE_DIR}/src/${folder} ${includes}/${folder} SYMBOLIC)
        file(GLOB_RECURSE found CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/src/${folder}/*.cpp)
        list(APPEND sources ${found})
    endforeach()

    add_library(${name} OBJECT ${sources})
    target_include_directories(${name} PUBLIC ${includes})
    if(TAMBREL_PRECOMPILE)
        target_precompile_headers(${name} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/Precompiled.h)
    endif()

    # Objects of an object library don't travel through others, so programs collect them, and the libraries, from lists.
    set(objects $<TARGET_OBJECTS:${name}>)
    set(libraries ${AREA_LIBRARIES})
    foreach(seen ${AREA_SEES})
        target_include_directories(${name} PUBLIC $<TARGET_PROPERTY:${seen},INTERFACE_INCLUDE_DIRECTORIES>)
        get_property(more GLOBAL PROPERTY objects_of_${seen})
        list(APPEND objects ${more})
        get_property(more GLOBAL PROPERTY libraries_of_${seen})
        list(APPEND libraries ${more})
    endforeach()
    list(REMOVE_DUPLICATES objects)
    list(REMOVE_DUPLICATES libraries)
    target_link_libraries(${name} PUBLIC ${libraries})
    set_property(GLOBAL PROPERTY objects_of_${name} ${objects})
    set_property(GLOBAL PROPERTY libraries_of_${name} ${libraries})
endfunction()

# A program made of an area, all that the area sees, and sources of its own.
function(add_program name area)
    get_property(objects GLOBAL PROPERTY objects_of_${area})
    add_executable(${name} ${ARGN} ${objects})
    target_include_directories(${name} PRIVATE $<TARGET_PROPERTY:${area},INTERFACE_INCLUDE_DIRECTORIES>)
    get_property(libraries GLOBAL PROPERTY libraries_of_${area})
    target_link_libraries(${name} PRIVATE ${libraries})
endfunction()
