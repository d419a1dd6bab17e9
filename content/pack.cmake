# Packs the application's resources. Runs in the build folder, which contains the pictures, movements and sounds. The
# old package is deleted first, so that no files of an earlier build stay in it.
set(LAYOUT ${CMAKE_BINARY_DIR}/package)
set(RESOURCES ${LAYOUT}/assets/Resources)
file(REMOVE_RECURSE ${LAYOUT} ${PACKAGE})

file(GLOB FILES ${CMAKE_CURRENT_LIST_DIR}/files/*)
file(COPY ${CMAKE_CURRENT_LIST_DIR}/manifest.txt DESTINATION ${LAYOUT})
file(COPY ${CMAKE_BINARY_DIR}/pictures/package/ ${CMAKE_BINARY_DIR}/movements/package/ ${CMAKE_BINARY_DIR}/sounds/ ${FILES}
  DESTINATION ${RESOURCES})
# The game asks for its font by this name. Each copy of the font has to come with its licence.
file(COPY_FILE ${GAME_FONT} ${RESOURCES}/VerdelGothicExtraBold.mp3)
file(GLOB FONT_LICENCE /usr/share/doc/fonts-nanum/copyright)
file(COPY ${FONT_LICENCE} DESTINATION ${RESOURCES})

# Names every single file, because application packages contain no entries for folders.
file(GLOB_RECURSE ENTRIES RELATIVE ${LAYOUT} ${LAYOUT}/*)
execute_process(
  COMMAND ${CMAKE_COMMAND} -E tar cf ${PACKAGE} --format=zip ${ENTRIES}
  WORKING_DIRECTORY ${LAYOUT}
  COMMAND_ERROR_IS_FATAL ANY)
