using Varnok.Engine;

namespace Varnok;

/// <summary>Fetches a file beside the frames; a routine waits for it and reads how far it is.</summary>
public sealed class BundleDownload : IOperation
{
    private readonly Task _task;

    public BundleDownload(string address, string file)
    {
        Address = address;
        _task = Task.Run(() => Fetch(file));
    }

    public string Address { get; }

    /// <summary>From 0 to 1; negative while the length is unknown.</summary>
    public float Progress { get; private set; } = -1;

    public bool IsDone => _task.IsCompleted;

    /// <summary>What went wrong on the way there.</summary>
    public string? NetworkError { get; private set; }

    /// <summary>What the server answered in place of the file.</summary>
    public string? HttpError { get; private set; }

    public bool Succeeded => IsDone && NetworkError == null && HttpError == null;

    private async Task Fetch(string file)
    {
        try
        {
            using var client = new HttpClient();
            using var answer = await client.GetAsync(new Uri(Address), HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
            if (!answer.IsSuccessStatusCode)
            {
                HttpError = $"{(int)answer.StatusCode} {answer.ReasonPhrase}";
                return;
            }

            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var length = answer.Content.Headers.ContentLength;
            await using var source = await answer.Content.ReadAsStreamAsync().ConfigureAwait(false);
            await using var target = File.Create(file);
            var buffer = new byte[81920];
            long done = 0;
            int read;
            while ((read = await source.ReadAsync(buffer).ConfigureAwait(false)) > 0)
            {
                await target.WriteAsync(buffer.AsMemory(0, read)).ConfigureAwait(false);
                done += read;
                if (length > 0) Progress = (float)done / length.Value;
            }
        }
        catch (Exception fault)
        {
            NetworkError = fault.Message;
        }
    }
}
