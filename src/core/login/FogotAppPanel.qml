EmailCodeCard { title: "FORGOT PASSWORD" }
