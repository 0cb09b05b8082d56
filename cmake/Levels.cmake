# Each text in content/Segments becomes the binary file that the game reads, in a folder "content" beside the programs. So do
# the roads of test rooms: each room has a scene number of its own, from 9 down.
function(levels)
  file(GLOB texts CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/Segments/*.xml
    ${CMAKE_SOURCE_DIR}/tests/play/*/Segments/*.xml)
  file(GLOB scenery CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/Scenery/*.scenery)
  foreach(text ${texts})
    cmake_path(GET text STEM name)
    set(binary ${CMAKE_BINARY_DIR}/content/Segments/${name}.bytes)
    add_custom_command(OUTPUT ${binary} COMMAND level-compiler ${text} ${binary} DEPENDS level-compiler ${text} ${scenery}
      COMMENT "Level ${name}" VERBATIM)
    list(APPEND binaries ${binary})
  endforeach()
  add_custom_target(levels DEPENDS ${binaries})
  foreach(program ${ARGN})
    add_dependencies(${program} levels)
  endforeach()
endfunction()
