namespace Varnok.DRUMBEL;

/// <summary>The bazaar begins like the other shooter.</summary>
public class WindowLoadingScreen : MORTHEL.WindowLoadingScreen;
