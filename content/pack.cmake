# Runs in the build folder, where pictures, movements and sounds are. Lays everything out anew, so that nothing of an
# earlier build stays in the package.
set(LAYOUT ${CMAKE_BINARY_DIR}/package)
set(RESOURCES ${LAYOUT}/assets/Resources)
file(REMOVE_RECURSE ${LAYOUT} ${PACKAGE})

file(GLOB FILES ${CMAKE_CURRENT_LIST_DIR}/files/*)
file(COPY ${CMAKE_CURRENT_LIST_DIR}/manifest.txt DESTINATION ${LAYOUT})
file(COPY ${CMAKE_BINARY_DIR}/pictures/package/ ${CMAKE_BINARY_DIR}/movements/package/ ${CMAKE_BINARY_DIR}/sounds/ ${FILES}
  DESTINATION ${RESOURCES})
# The game asks for its font by this name.
file(COPY_FILE ${GAME_FONT} ${RESOURCES}/VerdelGothicExtraBold.mp3)

# One by one, since application packages have no entries for folders.
file(GLOB_RECURSE ENTRIES RELATIVE ${LAYOUT} ${LAYOUT}/*)
execute_process(
  COMMAND ${CMAKE_COMMAND} -E tar cf ${PACKAGE} --format=zip ${ENTRIES}
  WORKING_DIRECTORY ${LAYOUT}
  COMMAND_ERROR_IS_FATAL ANY)
