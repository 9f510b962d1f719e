System.Console.WriteLine("Varnok");
