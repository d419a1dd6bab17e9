#include "sandbox/Sandbox.h"

#include <httplib.h>

Sandbox::Sandbox() {
  for (const char* name : {"gameServer", "resourceServer", "platformServer", "logServer"}) {
    servers_.emplace_back(name, [name](httplib::Server& http) {
      http.Get("/", [name](const httplib::Request&, httplib::Response& response) {
        response.set_content(name, "text/plain");
      });
    });
  }
}
