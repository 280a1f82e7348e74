Console.WriteLine("Tidemark benchmarks");
