Console.WriteLine("Larn");
