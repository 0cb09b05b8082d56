set(WARNINGS -Wall -Wextra -Werror -Wno-missing-field-initializers)

# All that a folder holds but its main.cpp, which belongs to a program.
function(sources target folder)
  file(GLOB_RECURSE files RELATIVE ${CMAKE_SOURCE_DIR} CONFIGURE_DEPENDS ${folder}/*.cpp)
  list(FILTER files EXCLUDE REGEX "/main\\.cpp$")
  target_sources(${target} PRIVATE ${files})
  settings(${target})
  prelude(${target} ${folder})
  together(${target} ${files})
endfunction()

# Most time goes into what headers define. So twelve files at a time are compiled as one: those of a folder like ui/gear with
# all below it, or those of a small layer. Names in "namespace {}" have to differ there, but for these, which are compiled singly:
set(APART "^bench/app/|^game/skills/reactions/|^engine/render/Shader|^tests/ContentTest")
option(TOGETHER "Compile several files as one" ON)
function(together target)
  set_target_properties(${target} PROPERTIES UNITY_BUILD ${TOGETHER} UNITY_BUILD_MODE GROUP)
  list(FILTER ARGN EXCLUDE REGEX ${APART})
  foreach(file ${ARGN})
    string(REGEX MATCH "^(engine|game|tests|ui)/[^/]+|^[^/]+" folder ${file})
    math(EXPR unit "0${files_of_${folder}} / 12")
    math(EXPR files_of_${folder} "0${files_of_${folder}} + 1")
    set_source_files_properties(${file} PROPERTIES UNITY_GROUP ${folder}${unit})
  endforeach()
endfunction()

function(settings target)
  target_include_directories(${target} PUBLIC ${CMAKE_SOURCE_DIR})
  target_compile_options(${target} PRIVATE ${WARNINGS} $<$<CXX_COMPILER_ID:GNU>:-Wno-subobject-linkage>)
endfunction()

function(prelude target folder)
  if(EXISTS ${CMAKE_SOURCE_DIR}/${folder}/Prelude.h)
    precompile(${target} ${CMAKE_SOURCE_DIR}/${folder}/Prelude.h)
  else()
    target_precompile_headers(${target} REUSE_FROM engine)
  endif()
endfunction()

# Each build makes a precompiled header with other bytes, so ccache would find nothing from another checkout. Since the
# header holds library headers only, its text and the version of the compiler are enough to tell two of them apart.
function(precompile target header)
  target_precompile_headers(${target} PRIVATE ${header})
  file(SHA256 ${header} hash)
  string(SHA256 hash "${hash} ${CMAKE_CXX_COMPILER_VERSION} ${CMAKE_CXX_FLAGS} ${ENGINE_FLAGS} ${CMAKE_BUILD_TYPE}")
  file(WRITE ${CMAKE_BINARY_DIR}/CMakeFiles/${target}.dir/cmake_pch.hxx.gch.sum ${hash})
  set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${header})
endfunction()

function(objects name folder)
  add_library(${name} OBJECT)
  sources(${name} ${folder})
  target_sources(${name} PRIVATE ${CMAKE_SOURCE_DIR}/cmake/empty.cpp)
endfunction()

# An object library, because the linker would drop class descriptions from a normal one: often only content refers to them,
# by name.
function(layer name)
  objects(${name} ${name})
  target_link_libraries(${name} PUBLIC ${ARGN})
  set_property(GLOBAL APPEND PROPERTY LAYERS ${name})
endfunction()

# A program waits for what is built from the content. So only its main.cpp belongs to it; all else is compiled meanwhile.
function(program name folder)
  add_executable(${name} ${folder}/main.cpp)
  settings(${name})
  target_precompile_headers(${name} REUSE_FROM engine)
  get_property(layers GLOBAL PROPERTY LAYERS)
  if(NOT folder IN_LIST layers)
    objects(${name}-parts ${folder})
    target_link_libraries(${name}-parts PUBLIC libraries)
    list(APPEND layers ${name}-parts)
  endif()
  foreach(layer ${layers})
    target_link_libraries(${name} PRIVATE ${layer})
    target_sources(${name} PRIVATE $<TARGET_OBJECTS:${layer}>)
  endforeach()
endfunction()
