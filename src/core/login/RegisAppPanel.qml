EmailCodeCard { title: "NEW ACCOUNT" }
