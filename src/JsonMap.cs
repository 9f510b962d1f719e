// The loosely typed map that rows, records and save files are made of; see JsonHelper.
global using JsonMap = System.Collections.Generic.Dictionary<string, object?>;
